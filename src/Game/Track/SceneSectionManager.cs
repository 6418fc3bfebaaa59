namespace FiveLanes.Game;

/// <summary>The track as the rest of the game sees it.</summary>
public sealed class SceneSectionManager : Component
{
    /// <summary>
    /// The road grows whenever the player reaches a piece; with any other <see cref="UseMode"/> it grows by his distance.
    /// </summary>
    public const int ByMarkers = 1;

    public int UseMode = ByMarkers;

    /// <summary>The race is on.</summary>
    bool ActionStart;

    /// <summary>Null until the first race has begun.</summary>
    public static SceneSectionManager? Instance => World.Current.Find<SceneSectionManager>();

    static CommonSectionLogic Track => CommonSectionLogic.Instance;

    /// <summary>Behind the loading page: a new track in step 0, then two kinds of road pieces in each of the steps 1 to 20.</summary>
    public void InitStep4(int step)
    {
        if (step == 0) Track.InitStep2();
        else
            for (var index = step * 2 - 1; index <= step * 2; index++) Track.PreLoadRoad(index);
    }

    /// <summary>Chooses the level's road, sets the sky and lays the first pieces.</summary>
    public void Init(int level)
    {
        for (var steps = InitSteps(level); steps.MoveNext();) { }
    }

    /// <summary>The same in steps of a few milliseconds, so that a loading bar can move in between.</summary>
    public IEnumerator<Wait> InitSteps(int level)
    {
        World.Current.SetSingle(this);
        ActionStart = false;
        Track.InitStep0(); // rests
        Track.InitStep1(level); // chooses the level's road
        SkyBoxLogic.Instance?.SkyPrepareInit();
        SkyBoxLogic.Instance?.SetSkyMap_Begin(SectionData.Instance.GetSkyID());
        Track.InitStep3(); // goes back to the start
        Track.InitStep6(); // gets its frames again
        return Track.Init_Map();
    }

    /// <summary>Things on the road wake and move only while this is on.</summary>
    public void SetActionStart(bool value) => ActionStart = value;

    protected override void Update()
    {
        if (ActionStart && SEHCharacterManager.Instance.pPlayer is { } player) Track.SectionLogicUpdate(player.Object.Position, player.pCharacterSkill!.curSkill);
    }

    /// <summary>Takes the whole track away.</summary>
    public void Release()
    {
        ActionStart = false;
        Track.ClearSectionLogic();
    }

    public void Reload() => Release();

    /// <summary>Lays the next piece of road.</summary>
    public void CreateLogic_ScenePoint() => Track.NextRoad();

    /// <summary>Drops a thing on the road.</summary>
    public SceneObject? AddProp(string name, string path, Vector3 pos) => Track.AddProp(name, path, pos);

    public void PropRecycle(SceneObject thing) => Track.PropRecycle(thing);

    /// <summary>Removes things that lie nearer than x in both directions, if they may be removed.</summary>
    public void ClearAroundProps(Vector3 pos, float x) => Track.ClearRoleRoundProps(pos, x);

    /// <summary>Moves the whole road back along z, so that it stays near the origin.</summary>
    public void ChangeRoadPropData(float minusZ) => Track.ChangeRPDistance(minusZ);

    /// <summary>From start to finish.</summary>
    public int GetLevelLength() => Track.GetLength();
    public int GetSelectLevelID() => Track.GetSelectLevelID();
}
