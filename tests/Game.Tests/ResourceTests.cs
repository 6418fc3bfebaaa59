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

    [Fact]
    public void The_plain_pool_grows_when_it_is_empty_and_hands_out_the_oldest()
    {
        var pool = new Pool(world.Assets.Template(Coin)!, 2, 7);
        SceneObject[] things = [.. Enumerable.Range(0, 3).Select(x => pool.Spawn(new(x, 0, 0), Quaternion.Identity))];
        Assert.Equal((3, 2f), (pool.GetTotalCount(), things[2].Position.X));
        Assert.All(things, thing => Assert.Equal((7, true), (thing.Get<ObjectID>()!.GetID(), thing.Active)));
        pool.Unspawn(things[1]);
        pool.Unspawn(things[0]);
        pool.MatchPopulation(2);
        Assert.Same(things[1], pool.Spawn(default, Quaternion.Identity));
        Assert.Equal(3, pool.GetTotalCount());
        Assert.Single(world.Journal.Lines);
    }

    [Fact]
    public void A_pooled_sound_waits_for_its_source_to_be_switched_on()
    {
        var pools = GameSpawnManager.Instance;
        Assert.Null(pools.SpawnAudio("missing", "", 1));
        var sound = pools.SpawnAudio("Game_Coin", "", 2)!;
        var source = sound.Get<SoundSource>()!;
        source.Play();
        Assert.False(source.IsPlaying);
        source.Enabled = true;
        source.Play();
        Assert.True(source.IsPlaying);
        pools.DespawnAudio(sound);
        Assert.False(source.IsPlaying);
        Assert.NotNull(pools.SpawnAudio("Game_Coin", "", 2)!.Get<SoundSource>()!.Sound);
        PoolsManager.Instance.RemovePool("Audio");
        Assert.False(sound.Alive());
    }

    [Theory]
    [InlineData(30, 4, 1024, 1280, 720, 5)]
    [InlineData(35, 8, 2048, 1920, 1080, 4)]
    [InlineData(5, 1, 64, 800, 480, 1)]
    public void Quality_is_guessed_from_the_device(int shaders, int processors, int memory, int width, int height, int level) =>
        Assert.Equal(level, ExtremeChecker.AutoChooseQualityLevel(shaders, processors, memory, width, height));

    [Fact]
    public void Sound_objects_find_back_to_their_pool_by_their_names()
    {
        var pools = AudioPoolManager.Instance;
        var first = pools.SpwanAudioSource("Game_Coin", "Audio/Game_Coin")!;
        Assert.Equal(("Game_Coin_(Clone)1", "Game_Coin_(Clone)2"), (first.Name, pools.SpwanDefault("Game_Coin").Name));
        pools.Despwan(first);
        Assert.False(first.Active);
        Assert.Same(first, pools.SpwanAudioSource("Game_Coin", "Audio/Game_Coin"));
        Assert.Equal((true, pools.Object), (first.Active, first.Parent));

        Assert.Null(pools.SpwanAudioSource("x", "Audio/nothing"));
        pools.Despwan(new SceneObject("stranger"));
        Assert.Equal(["没有这个声音 = x", "该物体不符合入池规则"], world.Journal.Lines.Select(line => line.Text));
    }
}
