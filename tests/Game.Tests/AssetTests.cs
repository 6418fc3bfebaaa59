namespace FiveLanes.Game.Tests;

public sealed class AssetTests
{
    [Fact]
    public void Every_template_and_scene_loads()
    {
        var assets = World.New().Assets;
        var faults = new List<string>();
        foreach (var (ending, load) in new (string, Func<string, object?>)[] { (".prefab", assets.Template), (".scene", assets.Scene) })
            foreach (var name in assets.Names(ending))
            {
                try { load(name); }
                catch (TemplateError error) { faults.Add(error.Message); }
            }
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }

    [Fact]
    public void Every_ride_has_a_clip_for_everything_that_a_racer_does()
    {
        World.New();
        foreach (var name in World.Current.Assets.Names(".glb").Where(name => name.StartsWith("Models/ride_")))
        {
            var driver = World.Current.Assets.Template("Models/driver_hare")!.Copy();
            var animator = driver.Add<Animator>();
            animator.Clips = name;
            var player = new SEHCharacterAnimator();
            player.SetData(animator);
            foreach (var doing in Enum.GetValues<EPlayerAnimator>())
            {
                animator.Play("SprintIn");
                player.PlayAnim(doing, 1);
                World.Current.Tick();
                Assert.NotEqual("SprintIn", animator.State);
            }
            driver.Destroy();
        }
    }
}
