namespace FiveLanes.Game.Tests;

/// <summary>Figures on the road of a race, seen by a player who drives.</summary>
public sealed class FigureTests : RunningRace
{
    /// <summary>Far to the right of the player, who takes no coins there.</summary>
    static readonly Vector3 Aside = new(9.6f, 0, 0);

    public FigureTests()
    {
        Race(Championship);
        world.Run(5);
        Clear();
    }

    /// <summary>Of all that the level has on its road.</summary>
    static void Clear() => Track.ClearAroundProps(default, 9999);

    int Coins => world.FindAll<PropBase>().Count(item => item.type == PropType.Coin && item.Object.ActiveInTree);

    [Fact]
    public void A_pig_waits_then_runs_ahead_a_little_faster_and_loses_its_coins_every_time()
    {
        for (var race = 0; race < 2; race++)
        {
            var pig = Place<SEHAIFlee>("pig", Ahead(50) + Aside);
            var place = pig.Object.Position;
            Until(() => pig.Object.Position != place);
            var gap = Vector3.Distance(pig.Object.Position, Player.Object.Position);
            Assert.InRange(gap, pig.m_fRunDis - 1, pig.m_fRunDis + 1);

            var before = pig.Object.Position.Z - Player.Object.Position.Z;
            world.Run(6);
            Assert.Equal(before + 6 * pig.m_fFarDis / pig.m_fFleeTime, pig.Object.Position.Z - Player.Object.Position.Z, 1f);
            Assert.Equal(18, Coins);
            Clear();
        }
    }

    [Fact]
    public void A_pig_that_was_placed_before_its_road_knows_its_lane()
    {
        SystemCaller.Instance.GameDebug = true;
        var pig = Place<SEHAIFlee>("pig", Ahead(40) + 50 * Vector3.UnitY);
        pig.Object.Position = Ahead(40) + Aside;
        Until(() => Vector3.Distance(pig.Object.Position, Player.Object.Position) < pig.m_fRunDis);
        var lane = pig.Object.Position.X;
        foreach (var (key, moved) in (ReadOnlySpan<(Key, float)>)[(Key.L, 0), (Key.O, -4.8f)]) // there is no lane to the right
        {
            world.Tick();
            world.Keys.Press(key);
            world.Run(0.5f);
            Assert.Equal(lane + moved, pig.Object.Position.X, 0.01f);
        }
    }

    [Fact]
    public void A_pig_that_got_away_or_left_the_road_stays_away()
    {
        var far = Place<SEHAIFlee>("pig", Ahead(20));
        (far.m_fFarDis, far.m_fFleeTime) = (30, 1);
        var lost = Place<SEHAIFlee>("pig", Ahead(20));
        lost.Object.Rotation = Turn.FromEuler(0, 90, 0);
        world.Run(1);
        for (var i = 0; i < 7; i++)
        {
            Assert.False(far.Object.Active);
            Assert.False(lost.Object.Active);
            world.Run(1);
        }
    }

    [Fact]
    public void A_helicopter_keeps_ahead_drops_coins_and_stays_behind_in_the_end()
    {
        var copter = Place<FollowAircraft>("copter", Ahead(40) + new Vector3(0, 10, 0));
        for (var second = 0; second < 6; second++)
        {
            world.Run(1);
            Assert.InRange(copter.Object.Position.Z - Player.Object.Position.Z, 15, 60);
        }
        Assert.InRange(Coins, 5, 20);
        var coin = world.FindAll<AniTrash>().First(coin => coin.Object.ActiveInTree);
        Assert.InRange(coin.Object.Position.Y, 0.5f, 1.2f);
        world.Run(2);
        var end = copter.Object.Position;
        world.Run(1);
        Assert.Equal(end, copter.Object.Position);
    }

    [Fact]
    public void Things_burst_or_throw_others_when_the_player_comes_near()
    {
        var gift = Make(Ahead(100) + Aside);
        (gift.UseBlew, gift.BlewDic, gift.BlewObjectID, gift.UseBlewCleanObjs, gift.CleanObjsDic) = (true, 40, 40006, true, 5);
        Place<PropBase>("shield", gift.Object.Position);
        Update(gift, 10, 50);
        Assert.Equal(0, Coins);
        Update(gift, 1, 39);
        Assert.Equal(1, Coins);
        Assert.DoesNotContain(world.FindAll<PropBase>(), item => item.type == PropType.ShieldProp && item.Object.ActiveInTree);

        var fountain = Make(Ahead(100) + Aside);
        (fountain.UseLauncher, fountain.LauncherDic, fountain.LauncherObjectID) = (true, 40, 40073);
        Update(fountain, 500, 39);
        Assert.Equal(51, Coins);

        static AniSenseBlew Make(Vector3 at)
        {
            var thing = new SceneObject("thing") { Position = at };
            _ = new SceneObject("Model", thing);
            var scenery = thing.Add<AniSenseBlew>();
            thing.Add<PropBase>().Init();
            return scenery;
        }

        static void Update(AniSenseBlew thing, int frames, float distance)
        {
            for (var i = 0; i < frames; i++) thing.UpdateBehaviour(Clock.TickTime, thing.Object.Position + distance * Vector3.UnitZ, 0);
        }
    }

    [Theory, InlineData("crates", false), InlineData("crates", true), InlineData("car_taxi", false), InlineData("car_taxi", true)]
    public void What_stands_in_the_way_brakes_a_racer_and_bursts_for_one_with_a_shield(string thing, bool hasShield)
    {
        if (hasShield) Player.pCharacterSkill!.OpenShieldPropSkill();
        var (obstacle, speed) = (Place<PropBase>(thing, Ahead(60)), Player.GetPlayerCurSpeed());
        Until(() => !obstacle.Object.ActiveInTree);
        world.Run(0.2f);
        Assert.Equal(hasShield, Player.GetPlayerCurSpeed() >= speed);
    }

    [Fact]
    public void Behind_a_gem_obstacles_turn_into_coins()
    {
        Player.pCharacterSkill!.SetEnForceCoin();
        Place<PropBase>("crates", Ahead(60));
        Until(() => Coins == 1);
    }

    [Theory]
    [InlineData("magnet_hidden", RoleSkills.Magent)]
    [InlineData("invincible", RoleSkills.Invincible)]
    public void Things_without_a_sound_or_a_look_give_the_same_skills(string name, RoleSkills skill)
    {
        Place<PropBase>(name, Ahead(60));
        Assert.False(Player.pCharacterSkill!.curSkill.Has(skill));
        Until(() => Player.pCharacterSkill!.curSkill.Has(skill));
    }

    [Fact]
    public void From_one_gate_to_the_other_everybody_flies()
    {
        SEHCharacter[] racers = [Player, .. SEHCharacterManager.Instance.pLstAIPlayer];
        Place<PropBase>("gate_fly", Ahead(200));
        Until(() => racers.All(racer => racer.IsFlying));
        Place<PropBase>("gate_land", Ahead(200));
        Until(() => !racers.Any(racer => racer.IsFlying));
    }

    [Fact]
    public void A_giant_greets_flinches_and_falls()
    {
        var giant = Place<AniMonsterIntelligent>("giant", Ahead(300));
        var animator = giant.Object.GetBelow<Animator>()!;
        Live(0.1f);
        Assert.Equal("Taunt", animator.State);
        Live(2.2f);
        Assert.Equal("Stand", animator.State);
        giant.Damage(1, DamageType.Normal);
        Live(0.1f);
        Assert.Equal("Behit", animator.State);
        Live(2.5f);
        giant.Damage(2, DamageType.Special);
        Live(3);
        Assert.Equal("Die", animator.State);

        void Live(float seconds)
        {
            for (var i = 0; i < seconds * Clock.TicksPerSecond; i++)
            {
                world.Tick();
                giant.MonStateUpdate(Clock.TickTime, Player.Object.Position);
            }
        }
    }

    [Fact]
    public void A_plane_takes_two_others_along()
    {
        var plane = new SceneObject("plane");
        foreach (var name in (string[])["LeftWingman", "RightWingman", "TristateWingman"]) _ = new SceneObject(name, plane.Find("Wingman") ?? new("Wingman", plane));
        _ = new SceneObject("Model", plane);
        plane.Add<AniBase>();
        var player = PlanePlayer.Instance = plane.Add<PlanePlayer>();
        player.Init();
        plane.Add<PlaneSectionManager>().Init();
        for (var i = 0; i < 4; i++) player.AddWingman();
        Assert.Equal(2, Wingmen());
        player.DestroyWingman("LeftWingman");
        player.AddWingman();
        Assert.Equal(3, Wingmen());
        player.RecycleWingmans();
        Assert.Equal(0, Wingmen());

        int Wingmen() => world.FindAll<PropBase>().Count(item => item.Object.Name == "ERWindman01");
    }

    [Fact]
    public void An_arc_of_places_stands_where_its_object_was_switched_on()
    {
        var arc = new SceneObject("arc") { Position = Vector3.UnitX }.Add<ItemParabolaCoin>();
        world.Tick();
        Assert.Equal([0, 2.24f, 3.36f, 3.36f, 2.24f, 0], arc.mSpawnItemPosList.Select(place => MathF.Round(place.Y, 2)));
        Assert.Equal(new(1, 0, 22), arc.mSpawnItemPosList[^1]);
    }
}
