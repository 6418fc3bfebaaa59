namespace FiveLanes.Desktop.Tests;

public sealed class SceneTests
{
    [Theory]
    [InlineData(typeof(Yard))]
    [InlineData(typeof(Widgets))]
    public void A_scene_plays_without_a_fault(Type scene)
    {
        var world = World.New();
        ((Scene)Activator.CreateInstance(scene)!).Build();
        world.Run(3);
        world.Drawing.Fill();
        Assert.NotEmpty(world.Drawing.Passes[^1].Calls);
        Assert.DoesNotContain(world.Journal.Lines, l => l.Level == LogLevel.Error);
    }
}
