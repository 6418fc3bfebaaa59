namespace FiveLanes.Game.Tests;

/// <summary>A dash that is asked for just when something else happens to the runner.</summary>
public sealed class RunnerDashTests : RunningGame
{
    const float Lane = RoadDefine.ROAD_SIDE_WIDTH;

    /// <summary>Ticks from the start of a try until the thing happens, and after it in which a dash is tried, too.</summary>
    const int Then = 50, After = 12;

    static GameData Run => GameData.Instance;
    static Role Runner => RoleService.Instance.GetRunningRole()!;
    static Vector3 At => Runner.GetPos();

    /// <param name="before">Ticks before it in which the dash is tried.</param>
    /// <param name="ends">It ends a dash that runs; otherwise he gets all of it.</param>
    [Theory]
    [InlineData("crate", 12, false)]
    [InlineData("lorry", 12, true)]
    [InlineData("jump", 45, false)]
    [InlineData("boost", 45, false)]
    [InlineData("battle_gate", 45, false)]
    [InlineData("end of a battle", 12, true)]
    [InlineData("fall", 12, true)]
    [InlineData("revive", 12, true)]
    [InlineData("revive in a gate", 12, true)]
    public void Whenever_he_dashes_he_runs_on_in_his_lane(string what, int before, bool ends)
    {
        StartGame();
        DataCenter.Instance.PassData.PassInfo[0] = 1; // no lesson any more
        foreach (var mode in EndlessModeData.dataMap.Values)
            (mode.roadSection, mode.count, mode.runRateMax) = (int.Parse(mode.startGroup[0]) - 1, 1, mode.runRate); // nothing stands there
        DLPropData.dataMap[RunnerProp.Sprint].basisTime = 1;
        Enter<GSEndless>();
        for (var tick = -before; tick <= After; tick++)
        {
            while (Runner.pRoadChecker.pCurrentIndex != 1) Tap(Runner.pRoadChecker.pCurrentIndex < 1 ? Key.Right : Key.Left);
            world.Run(0.2f);
            (Run.CurHp, Run.Revives) = (1, 0);
            var (then, asked, dashed) = (Prepare(what), false, 0);
            for (var i = 0; i < Then + After + 1; i++)
            {
                if (i == Then) then?.Invoke();
                if (i == Then + tick)
                {
                    asked = Runner.CanUse(RunnerProp.Sprint);
                    Runner.Dash(RunnerProp.Sprint);
                }
                world.Tick();
                Watch();
            }
            Until(() =>
            {
                Watch();
                return States.pCurrentGS is GSEndless && !Run.IsLose && Runner is Brisko && !Run.Dash.IsDue;
            });
            world.Run(2.5f); // he may still come down from a ramp

            var from = At;
            world.Run(0.5f);
            Assert.Equal((tick, Lane * Runner.pRoadChecker.pCurrentIndex, 0f, EnumDataDef.AnimState.Run, 1f), (tick, At.X, MathF.Round(At.Y, 2), Runner.pCurAnimState, Runner.RoleAnimator!.Speed));
            Assert.Equal(Runner.pCurSpeed / 2, At.Z - from.Z, 0.5f);
            if (what is not "lorry" and not "fall") Assert.Equal((tick, 1), (tick, Runner.pRoadChecker.pCurrentIndex));
            if (!ends) Assert.Equal(asked ? Clock.TicksPerSecond : 0, dashed, 3f);
            Tap(Key.Right);
            world.Run(0.2f);
            Assert.Equal(from.X + Lane, At.X);

            void Watch()
            {
                if (UIManager.Instance.IsShown<DLReBornPanel>() && then == null) Press(UIManager.Instance.GetUIPage<DLReBornPanel>()!, "PackInfo/BuyBtn");
                if (States.pCurrentGS is GSEndless && Runner is Robot && TimeManager.timeScale == 1) dashed++;
                if (States.pCurrentGS is GSBattle && RoleService.Instance.GetRunningRole() is { } role && what != "end of a battle") GoToEnd(role, 5);
            }
        }
    }

    static void GoToEnd(Role role, float before) =>
        role.SetPos(role.GetPos() with { Z = Math.Max(role.GetPos().Z, CreateBattleSpaceManager.Instance.pEndPoint.Z - before) });

    /// <returns>What happens then; null if he meets it by himself.</returns>
    Action? Prepare(string what)
    {
        switch (what)
        {
            case "fall":
                return () =>
                {
                    Runner.Shield();
                    Runner.SetPos(At with { Y = -30 });
                };
            case "revive" or "revive in a gate":
                Run.DeadType = EnumDataDef.DeadType.HpLessDead;
                Run.MinusHp(1);
                if (what != "revive") Place("battle_gate", At.Z);
                Until(UIManager.Instance.IsShown<DLReBornPanel>);
                Assert.IsType<GSEndless>(States.pCurrentGS); // the gate waits
                return () => Press(UIManager.Instance.GetUIPage<DLReBornPanel>()!, "PackInfo/BuyBtn");
            case "end of a battle":
                CreateEndlessSectionManager.Instance.pBattleSpaceResetPoint = At;
                States.SwitchGS(new GSE2B());
                Until(() => States.pCurrentGS is GSBattle && RoleService.Instance.GetRunningRole() != null);
                GoToEnd(Runner, Then * Clock.TickTime * Runner.pCurSpeed - GameData.EndMargin);
                return null;
        }
        Place(what, At.Z + Then * Clock.TickTime * Runner.pCurSpeed);
        return null;
    }

    void Place(string what, float z)
    {
        var thing = world.Assets.Template("Prefabs/Runner/Item/" + what)!.Copy().Get<XCItemBase>()!;
        thing.Object.Position = new(what == "battle_gate" ? 0 : At.X, 0, z);
        CreateEndlessSectionManager.Instance.pSectionList[0].pSection!.pItemList.AddItem(thing);
        thing.Init();
    }
}
