using System.Runtime.CompilerServices;

namespace FiveLanes.Game.Tests;

public sealed class ResourceTests
{
    const string Coin = "Prefabs/GameScene/Prop/xcm_jb";

    readonly World world = World.New();

    [Fact]
    public void A_holder_gives_a_copy_of_its_own_and_lets_it_go()
    {
        Assert.Null(ObjectLoader.LoadGameObject("", true));
        Assert.Null(ObjectLoader.LoadTexture2D(Coin));
        var plain = ObjectLoader.LoadGameObject(Coin, false)!;
        Assert.Null(plain.pGameObject);
        plain.Destroy();
        var holder = ObjectLoader.LoadGameObject(Coin, true)!;
        var copy = holder.pGameObject!;
        Assert.Equal(holder.pPrefab!.Name, copy.Name);
        holder.ReleaseGameObject();
        Assert.False(copy.Alive());
        Assert.NotNull(holder.pPrefab);
        holder.Destroy();
        Assert.Equal(("", false), (holder.pPath, holder.pInit));
    }

    [Fact]
    public void A_dropped_holder_is_reported_and_its_copy_goes()
    {
        Drop();
        GC.Collect();
        GC.WaitForPendingFinalizers();
        world.Tick();
        Assert.Equal("Do you Forgot Destroy Object? ResGameObject", Assert.Single(world.Journal.Lines).Text);
        Assert.Empty(world.Roots);

        [MethodImpl(MethodImplOptions.NoInlining)]
        static void Drop() => ObjectLoader.LoadGameObject(Coin, true);
    }

    [Fact]
    public void A_short_lived_thing_hides_after_its_time_each_time_it_is_shown()
    {
        var thing = new SceneObject("thing");
        thing.Add<HidePrefabs>();
        for (var i = 0; i < 2; i++)
        {
            world.Run(0.95f);
            Assert.True(thing.Active);
            world.Run(0.1f);
            Assert.False(thing.Active);
            thing.SetActive(true);
        }
    }

    [Theory]
    [InlineData(30, 4, 1024, 1280, 720, 5)]
    [InlineData(35, 8, 2048, 1920, 1080, 4)]
    [InlineData(5, 1, 64, 800, 480, 1)]
    public void Quality_is_guessed_from_the_device(int shaders, int processors, int memory, int width, int height, int level) =>
        Assert.Equal(level, ExtremeChecker.AutoChooseQualityLevel(shaders, processors, memory, width, height));
}
