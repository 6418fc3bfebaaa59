namespace FiveLanes.Game.Tests;

/// <summary>The runner's car on a flat road of a kilometre.</summary>
public abstract class LoneCar : IDisposable
{
    protected const float Lane = RoadDefine.ROAD_SIDE_WIDTH;

    protected readonly World world = World.New();
    protected readonly HostPlayerCar car;

    protected LoneCar()
    {
        GameCommand.GetDLGameGlobalData();
        for (var i = -1; i < 20; i++) Place(new(0, -1, i * 50), new(30, 2, 50), LayerDefine.LAYER_GROUND_INDEX, trigger: false);
        car = CarManager.Instance.CreateHostCar(1101, 17101)!;
    }

    public void Dispose() => Ensure.NoErrors(world);

    protected static SceneObject Place(Vector3 at, Vector3 size, int layer, bool trigger = true)
    {
        var thing = new SceneObject { Layer = layer, Position = at };
        var volume = thing.Add<Volume>();
        (volume.Size, volume.Trigger) = (size, trigger);
        return thing;
    }

    protected HostCarAI Driver => car.pHostCarAI;
    protected Vector3 At => car.GetCarPosition();
    protected float Speed => Driver.pCurrentVelocity.Z;
    protected float TopSpeed => car.pCarData.MaxSpeed;

    protected void Tick()
    {
        world.Tick();
        PlayerControlManager.Instance.Update(TimeManager.deltaTime);
        InputManager.Instance.Update(TimeManager.deltaTime);
        CarManager.Instance.Update(TimeManager.deltaTime);
    }

    protected void Run(float seconds)
    {
        for (var end = world.Clock.Ticks + (long)(seconds * Clock.TicksPerSecond); world.Clock.Ticks < end;) Tick();
    }

    /// <summary>Ticks until something is so, for ten seconds at most.</summary>
    protected void RunUntil(Func<bool> isSo)
    {
        for (var ticks = 10 * Clock.TicksPerSecond; ticks > 0 && !isSo(); ticks--) Tick();
        Assert.True(isSo());
    }

    protected void Press(Key key)
    {
        world.Keys.Press(key);
        world.Keys.Release(key);
        Tick();
    }
}
