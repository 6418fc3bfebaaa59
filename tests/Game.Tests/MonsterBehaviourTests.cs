namespace FiveLanes.Game.Tests;

public sealed class MonsterBehaviourTests
{
    const float RoadEnd = 60;

    readonly World world = World.New();

    public MonsterBehaviourTests()
    {
        var road = new SceneObject { Layer = Mover.Ground, Position = new(0, -1, 0) }.Add<Volume>();
        road.Size = new(30, 2, 2 * RoadEnd);
        RoleService.Instance.CreateRole(1101);
    }

    MonsterBase Place(EMonsterBehaviour behaviour, float distance)
    {
        var monster = world.Assets.Template("Models/driver_croc")!.Copy().Add<MonsterBase>();
        monster.Object.Add<ClipPlayer>().Clips = "Models/driver_croc";
        monster.Object.Position = new(0, 0, distance);
        (monster.mBehaviour, monster.mRunSpeed) = (behaviour, 10);
        monster.Init();
        return monster;
    }

    void Run(MonsterBase monster, float seconds)
    {
        for (var ticks = seconds * Clock.TicksPerSecond; ticks > 0; ticks--)
        {
            world.Tick();
            monster.ItemUpdate(TimeManager.deltaTime);
        }
    }

    [Fact]
    public void Flees_from_who_comes_near_until_the_road_ends()
    {
        var far = Place(EMonsterBehaviour.RunAway, 12);
        var bold = Place(EMonsterBehaviour.Stand, 5);
        var monster = Place(EMonsterBehaviour.DropObstacle, 9);
        foreach (var each in (MonsterBase[])[far, bold, monster]) Run(each, 1);
        Assert.Equal((12f, 5f), (far.Object.Position.Z, bold.Object.Position.Z));
        Assert.Equal(19, monster.Object.Position.Z, 0.5f);
        Assert.Equal(0.45f, monster.Object.Position.Y, 3);
        Run(monster, 5);
        Assert.InRange(monster.Object.Position.Y, -4, -3);
    }
}
