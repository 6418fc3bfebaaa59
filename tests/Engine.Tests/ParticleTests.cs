namespace FiveLanes.Engine.Tests;

public class ParticleTests
{
    public ParticleTests() => World.New();

    static SceneObject Effect(string name) => World.Current.Assets.Template("Prefabs/Effects/" + name)!.Copy();

    static Particles Add(Action<Particles> set)
    {
        var particles = new SceneObject("effect").Add<Particles>();
        set(particles);
        particles.Restart();
        World.Current.Tick();
        return particles;
    }

    /// <summary>Middles of its quads as a picture shows them.</summary>
    static Vector3[] Middles(Particles particles)
    {
        var eye = new SceneObject("eye") { Position = new(0, 0, -10) }.Add<Camera>();
        particles.Object.Layer = 5;
        eye.Mask = 1 << 5;
        World.Current.Drawing.Fill();
        particles.Object.Layer = 0;
        eye.Object.Destroy();
        var corners = World.Current.Drawing.Passes.Single().Calls.Single().Quads!.Corners.ToArray();
        return [.. corners.Chunk(4).Select(c => (c[0].Place + c[2].Place) / 2)];
    }

    [Fact]
    public void A_burst_ends_by_itself_and_can_be_seen_again()
    {
        var coin = Effect("EScene_CM_01_001");
        World.Current.Tick();
        Assert.Equal(10, coin.GetAll<Particles>().Sum(p => p.Count));
        World.Current.Run(0.5f);
        Assert.True(coin.Active);
        World.Current.Run(0.2f);
        Assert.False(coin.Active);
        coin.SetActive(true);
        World.Current.Tick();
        Assert.Equal(10, coin.GetAll<Particles>().Sum(p => p.Count));
    }

    [Fact]
    public void A_stream_goes_on_at_its_rate_and_stands_still_in_a_pause()
    {
        var stream = Add(p => (p.Rate, p.Life, p.Speed) = (30, [0.5f], [1, 2]));
        World.Current.Run(2);
        Assert.InRange(stream.Count, 14, 16);
        World.Current.Clock.Scale = 0;
        var before = Middles(stream);
        World.Current.Run(1);
        Assert.Equal(before, Middles(stream));
        stream.Advance(0.5f);
        Assert.NotEqual(before, Middles(stream));
    }

    [Fact]
    public void They_fly_off_their_way_between_the_two_angles()
    {
        var cone = Add(p => (p.Burst, p.Way, p.Spread, p.Speed) = (50, new(0, 0, 1), [30, 60], [10]));
        World.Current.Run(0.2f);
        foreach (var place in Middles(cone))
            Assert.InRange(MathF.Acos(place.Z / place.Length()) * 180 / MathF.PI, 29.9f, 60.1f);
    }

    [Fact]
    public void Only_those_of_the_world_stay_behind_when_the_object_drives_on()
    {
        var own = Add(p => p.Burst = 1);
        var left = Add(p => (p.Burst, p.World) = (1, true));
        own.Object.Position = left.Object.Position = new(0, 0, 5);
        own.Object.LocalScale = new(2);
        World.Current.Tick();
        Assert.Equal([new(0, 0, 5)], Middles(own));
        Assert.Equal([Vector3.Zero], Middles(left));
    }

    [Fact]
    public void Those_of_the_world_fade_before_the_eye_flies_through_them()
    {
        Add(p => (p.Burst, p.World, p.At) = (1, true, new(0, 0, 5)));
        var eye = new SceneObject("eye").Add<Camera>();
        Assert.True(Opacity(2) < Opacity(0));
        Assert.Equal(0, Opacity(4));

        int Opacity(float z)
        {
            eye.Object.Position = new(0, 0, z);
            World.Current.Drawing.Fill();
            return World.Current.Drawing.Passes.Single().Calls is [{ Quads: { } quads }] ? (int)(quads.Corners[0].Color >> 24) : 0;
        }
    }
}
