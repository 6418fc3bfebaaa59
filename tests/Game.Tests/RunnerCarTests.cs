namespace FiveLanes.Game.Tests;

/// <summary>The runner's car on a flat road of a kilometre.</summary>
public sealed class RunnerCarTests
{
    const float Lane = RoadDefine.ROAD_SIDE_WIDTH;

    readonly World world = World.New();
    readonly HostPlayerCar car;

    public RunnerCarTests()
    {
        for (var i = -1; i < 20; i++) Place(new(0, -1, i * 50), new(30, 2, 50), LayerDefine.LAYER_GROUND_INDEX, trigger: false);
        car = CarManager.Instance.CreateHostCar(1101, 17101)!;
    }

    static SceneObject Place(Vector3 at, Vector3 size, int layer, bool trigger = true)
    {
        var thing = new SceneObject { Layer = layer, Position = at };
        var volume = thing.Add<Volume>();
        (volume.Size, volume.Trigger) = (size, trigger);
        return thing;
    }

    HostCarAI Driver => car.pHostCarAI;
    Vector3 At => car.GetCarPosition();

    void Tick()
    {
        world.Tick();
        InputManager.Instance.Update(TimeManager.deltaTime);
        CarManager.Instance.Update(TimeManager.deltaTime);
    }

    void Run(float seconds)
    {
        for (var end = world.Clock.Ticks + (long)(seconds * Clock.TicksPerSecond); world.Clock.Ticks < end;) Tick();
    }

    /// <summary>Ticks until something is so, for ten seconds at most.</summary>
    void RunUntil(Func<bool> isSo)
    {
        for (var ticks = 10 * Clock.TicksPerSecond; ticks > 0 && !isSo(); ticks--) Tick();
        Assert.True(isSo());
    }

    void Press(EInputKey key)
    {
        Driver.OnKeyDown(key);
        Driver.OnKeyUp(key);
    }

    [Fact]
    public void It_drives_on_the_road_and_follows_its_lanes()
    {
        Run(6);
        Assert.Equal(car.pCarData.MaxSpeed, Driver.pCurrentVelocity.Z, 1);
        Assert.InRange(At.Y, 0, 0.01f);
        Assert.Equal(0, At.X, 3);

        Press(EInputKey.Right);
        Run(0.1f);
        Assert.InRange(At.X, 1, 2.4f);
        Press(EInputKey.Right);
        Assert.Equal(1, Driver.pRoadChecker.pCurrentIndex);
        Run(1);
        Assert.Equal(Lane, At.X, 2);
        for (var i = 0; i < 3; i++)
        {
            Press(EInputKey.Right);
            Run(1);
        }
        Assert.Equal(2 * Lane, At.X, 2);
        Assert.InRange(At.Y, 0, 0.01f);
    }

    [Fact]
    public void It_jumps_from_a_trampoline_and_comes_down_with_two_bounces()
    {
        Run(1);
        Place(At + new Vector3(0, 0.05f, 40), new(5, 0.2f, 10), LayerDefine.LAYER_TRAMPOLINE_INDEX, trigger: false);
        RunUntil(() => Driver.pIsTrampoline);
        RunUntil(() => At.Y > 30);
        RunUntil(() => !Driver.pIsTrampoline);
        var heights = new List<float>();
        for (var i = 0; i < 60; i++)
        {
            Tick();
            heights.Add(At.Y);
        }
        Assert.InRange(heights.Max(), 0.3f, 4);
        Assert.InRange(At.Y, 0, 0.02f);
        Assert.Equal(5, car.pCarData.Hp);
    }

    [Fact]
    public void It_loses_speed_in_a_crash_and_gets_it_back()
    {
        Run(6);
        var other = CarManager.Instance.CreatObstacleCar("taxi", At + new Vector3(0, 0, 30))!;
        RunUntil(() => car.pCarData.Hp == 4);
        Assert.Equal(ECAR_MOTION.FlyAway, other.pCarAI.pCarMotion);
        Tick();
        Assert.InRange(Driver.pCurrentVelocity.Z, 0, 20);
        Run(5);
        Assert.Equal(car.pCarData.MaxSpeed, Driver.pCurrentVelocity.Z, 1);
    }

    [Fact]
    public void Without_hit_points_it_stands_still_for_a_moment_and_starts_again()
    {
        car.pCarData.Hp = 1;
        Run(3);
        Obstacle(At + new Vector3(0, 0.5f, 20), EPHY_OBSTACLE_TYPE.Box);
        RunUntil(() => !Driver.pIsHpAlive);
        Run(0.5f);
        Assert.Equal(Vector3.Zero, Driver.pCurrentVelocity with { X = 0 });
        Run(5);
        Assert.Equal((true, 5), (Driver.pIsHpAlive, car.pCarData.Hp));
        Assert.Equal(car.pCarData.MaxSpeed, Driver.pCurrentVelocity.Z, 1);
    }

    static PhyObstacle Obstacle(Vector3 at, EPHY_OBSTACLE_TYPE type)
    {
        var obstacle = Place(at, Vector3.One, LayerDefine.LAYER_OBSTACLE_INDEX).Add<PhyObstacle>();
        obstacle.PhyOBstacleType = type;
        obstacle.ReductionVelocity = 20;
        obstacle.Init();
        return obstacle;
    }
}
