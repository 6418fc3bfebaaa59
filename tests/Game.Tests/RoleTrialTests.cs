namespace FiveLanes.Game.Tests;

public sealed class RoleTrialTests
{
    readonly World world = World.New();

    [Fact]
    public void The_figure_steps_and_jumps_by_keys()
    {
        var figure = new SceneObject("figure");
        figure.Add<Mover>();
        var trial = new SceneObject { };
        trial.SetActive(false);
        trial.Add<RoleTest>().pObj = figure;
        trial.SetActive(true);
        Tap(Key.A, Key.W);
        Assert.Equal((-1f, 0f), (figure.Position.X, figure.Position.Y));
        Tap(Key.W);
        var top = 0f;
        for (var i = 0; i < 30; i++)
        {
            Tap(Key.W);
            top = Math.Max(top, figure.Position.Y);
        }
        Assert.Equal(6, top, 0.1f);
        world.Run(1);
        Assert.Equal(0, figure.Position.Y, 0.1f);
    }

    void Tap(params Key[] keys)
    {
        foreach (var key in keys)
        {
            world.Keys.Press(key);
            world.Keys.Release(key);
        }
        world.Tick();
    }
}
