namespace FiveLanes.Game.Tests;

/// <summary>Things on the road that belong to no section.</summary>
public sealed class ItemManagerTests
{
    readonly World world = World.New();
    readonly Role role;

    public ItemManagerTests()
    {
        CameraManager.Instance.Init();
        role = RoleService.Instance.CreateRole(1101)!;
        Look(0);
    }

    static void Look(float z) => CameraManager.Instance.pMainCamera!.pCamera!.Object.Position = new(0, 11, z);

    static T Put<T>(string template, float z, float x = 0) where T : XCItemBase
    {
        var thing = SpawnManager.Instance.SpawnItemByPath("Prefabs/Runner/Item/" + template, 1)!;
        thing.Position = new(x, 0, z);
        var item = thing.Get<T>()!;
        item.Init();
        return item;
    }

    void Pass(float seconds, ItemManager manager)
    {
        for (var ticks = seconds * Clock.TicksPerSecond; ticks > 0; ticks--)
        {
            world.Tick();
            manager.LateUpdate(TimeManager.deltaTime);
        }
    }

    [Fact]
    public void Monsters_stay_as_long_as_the_camera_can_see_them()
    {
        var monsters = MonsterManager.Instance;
        role.SetPos(new(0, 0, 10));
        var (behind, near, edge, far) = (Monster(-1), Monster(16), Monster(299), Monster(301));
        Pass(0.1f, monsters);
        Assert.Equal((false, true, true, false), (Is(behind), Is(near), Is(edge), Is(far)));
        Assert.False(near.pIsActive); // the runner has struck it

        monsters.HideMonster();
        role.SetPos(new(0, 0, 295));
        Pass(0.1f, monsters);
        monsters.ShowMonster();
        Assert.Equal((false, true, true), (Is(near), Is(edge), edge.pIsActive)); // nobody strikes what is hidden
        monsters.Release();
        Assert.False(Is(edge));

        MonsterBase Monster(float z)
        {
            var monster = Put<MonsterBase>("imp_green", z);
            monsters.RegisterMonster(monster);
            return monster;
        }

        static bool Is(XCItemBase item) => item.Object.Active;
    }

    [Theory]
    [InlineData(0, 3, false, false)]
    [InlineData(0, 2.9f, true, false)]
    [InlineData(1, 0, false, false)]
    [InlineData(0.9f, 0.5f, false, true)]
    [InlineData(0.9f, -5, false, true)]
    [InlineData(0, -11, false, false)]
    public void Dropped_coins_come_to_the_player(float x, float ahead, bool flies, bool taken)
    {
        var coin = Put<StarProp>("coin", ahead, x);
        coin.mId = 20026;
        CoinsManager.Instance.RegisterItem(coin);
        Pass(0.01f, CoinsManager.Instance);
        Assert.Equal((flies, taken ? 1 : 0, !taken && ahead > -10), (coin.isUseAbsorbing, GameData.Instance.Spec_Coin, coin.Object.Active));
    }

    [Fact]
    public void What_hung_in_the_air_does_not_pass_before_the_eye()
    {
        var list = new ItemList();
        var (lying, hanging, ahead) = (Put<StarProp>("coin", -3, 5), Put<StarProp>("coin", -3, 5), Put<StarProp>("coin", 9, 5));
        hanging.Object.Position += new Vector3(0, 4, 0);
        ahead.Object.Position += new Vector3(0, 4, 0);
        foreach (var coin in new[] { lying, hanging, ahead }) list.AddItem(coin);
        list.Update(0.02f, Traveller.Current!);
        Assert.Equal([lying, ahead], list.All);
    }

    [Fact]
    public void An_animal_that_leaves_its_section_outlives_it()
    {
        var section = new SceneObject("Section").Add<Section>();
        var (animal, animals) = (Put<RunningAnimal>("chick", 20), AnimalsManager.Instance);
        section.pItemList.TakeOver(animal, section.Object);
        section.pItemList.ForEach(_ => animals.CreateAnimal(animal));
        Assert.Empty(section.pItemList.All);
        section.Recycle();
        section.Object.Destroy();
        Run(1.5f);
        Assert.True(animal.Object is { ActiveInTree: true, Position.Z: > 25 });
        Run(animal.TotalSurvivalTime);
        Assert.False(animal.Object.Active);

        void Run(float seconds)
        {
            for (var ticks = seconds * Clock.TicksPerSecond; ticks > 0; ticks--)
            {
                world.Tick();
                animals.Update(TimeManager.deltaTime);
            }
        }
    }
}
