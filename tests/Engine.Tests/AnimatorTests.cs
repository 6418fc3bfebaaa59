namespace FiveLanes.Engine.Tests;

public class AnimatorTests
{
    readonly SceneObject hare;
    readonly Animator animator;

    public AnimatorTests()
    {
        World.New();
        hare = World.Current.Assets.Template("Models/driver_hare")!.Copy();
        animator = hare.Add<Animator>();
        animator.Clips = "Models/ride_jeep";
        animator.Play("Drive");
    }

    static void Run(float seconds) => World.Current.Run(seconds);

    SceneObject Bone(string path) => hare.Find("Root/Hips/" + path)!;

    [Fact]
    public void A_trigger_acts_in_the_next_pass_and_the_state_returns_by_itself()
    {
        Run(0.1f);
        animator.SetTrigger("CrashTrigger");
        Assert.Equal("Drive", animator.State);
        World.Current.Tick();
        Assert.Equal(("Crash", 0.8f), (animator.State, animator.Length));
        Run(0.7f);
        Assert.InRange(animator.NormalizedTime, 0.85f, 0.95f);
        Run(0.1f);
        Assert.Equal("Drive", animator.State);
        animator.SetTrigger("CrashTrigger");
        animator.ResetTrigger("CrashTrigger");
        World.Current.Tick();
        Assert.Equal("Drive", animator.State);
    }

    [Theory]
    [InlineData("TurnLeftTrigger", "Turn Left start", 1, "Turn Left start")]
    [InlineData("Sec03Trigger", "03sec", 1.1f, "Drive")]
    [InlineData("SprintStart", "SprintStart", 2, "SprintIn")]
    [InlineData("Die2Trigger", "Die2", 9, "Die2")]
    public void Each_state_goes_on_as_its_clip_says(string trigger, string first, float seconds, string then)
    {
        animator.SetTrigger(trigger);
        World.Current.Tick();
        Assert.Equal(first, animator.State);
        Run(seconds);
        Assert.Equal(then, animator.State);
    }

    [Fact]
    public void Loops_count_their_rounds_and_keep_to_speed_and_pause()
    {
        Run(2);
        Assert.Equal(2.5f, animator.NormalizedTime, 0.03f);
        animator.Speed = 2;
        Run(0.4f);
        Assert.Equal(3.5f, animator.NormalizedTime, 0.06f);
        World.Current.Clock.Scale = 0;
        Run(1);
        Assert.Equal(3.5f, animator.NormalizedTime, 0.06f);
        animator.RealTime = true;
        Run(0.4f);
        Assert.Equal(4.5f, animator.NormalizedTime, 0.09f);
    }

    [Fact]
    public void Poses_fade_into_each_other_without_a_jerk()
    {
        Run(0.5f);
        // The hands go up from the wheel: nothing may move faster than a quick hand.
        animator.SetTrigger("Jump1");
        MovesSoftly();
        animator.CrossFade("JumpOver", 0);
        MovesSoftly();
    }

    [Fact]
    public void Nobody_sees_the_stiff_figure_before_its_first_clip()
    {
        var hand = Bone("Chest/ArmL/HandL").Position;
        animator.SetTrigger("Crash");
        World.Current.Tick();
        var first = Bone("Chest/ArmL/HandL").Position;
        World.Current.Tick();
        Assert.InRange(Vector3.Distance(first, Bone("Chest/ArmL/HandL").Position), 0, Vector3.Distance(hand, first) / 4);
    }

    void MovesSoftly()
    {
        var hand = Bone("Chest/ArmL/HandL");
        var before = hand.Position;
        for (var tick = 0; tick < 60; tick++)
        {
            World.Current.Tick();
            Assert.True(Vector3.Distance(before, hand.Position) < 0.2f, $"tick {tick}: {Vector3.Distance(before, hand.Position)}");
            before = hand.Position;
        }
    }

    [Fact]
    public void Animating_leaves_nothing_to_collect()
    {
        Run(1);
        var before = GC.GetAllocatedBytesForCurrentThread();
        Run(3);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    [Fact]
    public void Clips_play_one_after_another()
    {
        animator.Destroy();
        var player = hare.Add<ClipPlayer>();
        player.Clips = "Models/ride_jeep";
        player.Play("Crash");
        player.Queue("Die1");
        Assert.Contains("Drive", player.Names);
        Run(0.9f);
        Assert.Equal("Die1", player.Playing);
        Run(1.4f);
        Assert.False(player.IsPlaying);
        player.Play("Drive");
        Run(0.5f);
        player.Play("JumpOver");
        MovesSoftly();
    }
}
