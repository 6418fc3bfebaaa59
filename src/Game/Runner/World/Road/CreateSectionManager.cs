namespace FiveLanes.Game;

/// <summary>The road of a stage: a list of road ids, some of which stand for several, repeat or wait for a sign.</summary>
public sealed partial class CreateSectionManager() : SectionSpace("GameSpace"), IPropLogic
{
    // Roads that are reported when they are entered or left.
    const uint SectionStopID = 96, SectionStartID = 97, SectionRestartID = 98;

    /// <summary>From the end of the last road back to where the car counts as finished.</summary>
    const int FinishMargin = 101;

    /// <summary>Roads in the order of the road; grows by every road that is built, so that it never ends.</summary>
    List<string> mSectionIDList = [];

    /// <summary>Which of them comes next.</summary>
    int mAGameID;

    /// <summary>Signs that end a repeated road.</summary>
    bool mStartBreakCycling, mInGameBreakCycling;

    public static CreateSectionManager Instance => World.Current.Single<CreateSectionManager>();

    static int Level => DataCenter.Instance.PassData.curGamePass;

    /// <summary>Along the road, from its start.</summary>
    public int pFinishPoint { get; private set; }

    /// <summary>Builds the stage that the player has chosen.</summary>
    public void CreateGameScene()
    {
        PropLogicManager.Instance.RegisterNotify(this);
        mSectionIndex = 0;
        mStartBreakCycling = mInGameBreakCycling = false;

        mSectionIDList = ExpandRoadID(LevelConfig.Instance.GetSectionIDList(Level));
        CalculateGASRoad(mSectionIDList);
        pFinishPoint = mSectionIDList.Sum(id => RoadOf(id).RoadPath) - FinishMargin;
        CheckRoadIDCorrect(mSectionIDList);
        CreateLevelScenery(Level);
        pEndPoint = EndPointOf(Level);
        foreach (var id in mSectionIDList.Take(RoadDefine.PRECREATE_ROAD_COUNT)) AppendSection(id);
        mAGameID = RoadDefine.PRECREATE_ROAD_COUNT;
    }

    protected override void ResetScenery() => CreateLevelScenery(Level);

    public override void HideSectionRoad()
    {
        base.HideSectionRoad();
        CarManager.Instance.ShowCars(false);
    }

    public override void ResetSection()
    {
        base.ResetSection();
        CarManager.Instance.ShowCars(true);
    }

    public override void ExitGameScene()
    {
        PropLogicManager.Instance.UnRegisterNotify(this);
        base.ExitGameScene();
        mSectionIDList = [];
        mSuperRoad.Clear();
        GASStationList.Clear();
        GASStationABList.Clear();
    }

    public void OnPropLogicGet(int FinishProp)
    {
        if (FinishProp == (int)EnumDataDef.MSPropName.FinishBoss) mInGameBreakCycling = true;
        else if (FinishProp == (int)EnumDataDef.MSPropName.Start) mStartBreakCycling = true;
    }

    public override void onEnterSection(uint sectionId)
    {
        if (sectionId == SectionStartID) Tell(EnumDataDef.MSPropName.CalRoadStart);
        else if (sectionId == SectionStopID) Tell(EnumDataDef.MSPropName.CalRoadStop);
        base.onEnterSection(sectionId);
        ControlOBCarParam(sectionId);
        if (RoadOf((int)sectionId).EndlessMaxSpeed is > 0 and var speed) CarManager.Instance.pHostPlayerCar?.pCarData.MaxSpeed = speed;
    }

    public override void onLeaveSection(uint sectionId)
    {
        if (sectionId == SectionRestartID) Tell(EnumDataDef.MSPropName.CalRoadRestart);
        base.onLeaveSection(sectionId);
    }

    static void Tell(EnumDataDef.MSPropName what) => PropLogicManager.Instance.PropLogicChange((int)what);

    // The next road

    protected override void CreateNextSection()
    {
        // A road of few pieces is left before any has been added.
        var id = mSectionIDList[Math.Min(mAGameID, mSectionIDList.Count - 1)];
        switch (RoadOf(id).TypeRoad)
        {
            case RoadKind.Loop:
                CreateNextSection(id);
                break;
            case RoadKind.UntilStart:
                Repeat(id, ref mStartBreakCycling);
                break;
            case RoadKind.UntilBoss:
                Repeat(id, ref mInGameBreakCycling);
                break;
            case RoadKind.CircuitStart:
                GoOn();
                GASStationList.AddRange(GASStationABList);
                break;
            case RoadKind.CircuitEnd:
                GoOn();
                mSectionIDList = mSuperRoad;
                mAGameID = 0;
                break;
            default:
                CreateNextSection(id);
                mAGameID++;
                break;
        }
    }

    void Repeat(string id, ref bool broken)
    {
        if (broken) GoOn();
        else CreateNextSection(id);
        broken = false;
    }

    /// <summary>To the road after the present one, which itself isn't built.</summary>
    void GoOn()
    {
        mAGameID++;
        CreateNextSection(mSectionIDList[mAGameID]);
        mAGameID++;
    }

    void CreateNextSection(string RoadID)
    {
        mSectionIDList.Add(RoadID);
        AppendSection(RoadID);
    }

    /// <summary>Knocks away what stands on the road within this distance along it.</summary>
    public void KillRangeObstacle(Vector3 pos, float range)
    {
        const float force = 100;
        foreach (var section in pSectionList)
        foreach (var item in section.pSection!.pItemList.ToArray())
            if (item.pItemType == EItemType.PhyObstacle && Math.Abs(item.Object.Position.Z - pos.Z) < range) item.HitAway(PhyObstacle.RandomWay(), force);
    }

    /// <summary>Gives the traffic the rules of a road, if the tuning wants that.</summary>
    static void ControlOBCarParam(uint RoadID)
    {
        if (DLGameGlobalData.Instance.roadControlObcarPram != 1) return;
        var road = RoadOf((int)RoadID);
        CarManager.Instance.ChangeObCarParam(new()
        {
            mOrgCarCount = road.NormalCarCount, mSprintCarCount = road.SprintCarCount,
            mOrgCarDelta = road.NormalCarDelta, mSprintCarDelta = road.SprintCarDelta, mSprintCarTime = road.SprintTime,
            mCarForwordDistance = road.CarForwordDistance, mCarSpace = road.CarSpace, mCarScoreAddition = road.CarScoreAddition,
        });
    }
}
