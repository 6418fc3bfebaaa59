namespace FiveLanes.Game;

/// <summary>The track as the rest of the game sees it.</summary>
public sealed class SceneSectionManager : Component
{
    /// <summary>The first piece begins here, a little behind the racers.</summary>
    static readonly Vector3 StartOffsetPositon = new(0, 0, -10);

    /// <summary>
    /// The road grows whenever the player reaches a piece; with any other <see cref="UseMode"/> it grows by his distance.
    /// </summary>
    public const int ByMarkers = 1;

    readonly SectionLogic logic = new();

    public int UseMode = ByMarkers;

    /// <summary>The race is on.</summary>
    bool ActionStart;

    /// <summary>Null until the first race has begun.</summary>
    public static SceneSectionManager? Instance => World.Current.Find<SceneSectionManager>();

    /// <summary>Fills the pools of road pieces behind the loading page, about two in each of the steps 1 to 20.</summary>
    public void InitStep4(int step)
    {
        for (var index = Math.Max(1, step * 2 - 1); index <= Math.Min(step * 2, 39); index++)
        {
            // 30001 to 30019 and 30030 to 30049
            var name = $"{30000 + index + (index < 20 ? 0 : 10)}";
            if (CfgCollectorManager.Instance.pUnitPathEditor.TryGetValue(name, out var row)) SectionLogic.PreloadRoad(name, row.Path, 2);
            else Log.Error($"no road piece {name}");
        }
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
        SectionData.Instance.Init(level);
        SkyBoxLogic.Instance?.SetSkyMap_Begin(SectionData.Instance.GetSkyID());
        return logic.Init(StartOffsetPositon);
    }

    /// <summary>Things on the road wake and move only while this is on.</summary>
    public void SetActionStart(bool value) => ActionStart = value;

    protected override void Update()
    {
        if (ActionStart && SEHCharacterManager.Instance.pPlayer is { } player) SectionLogicUpdate(player.Object.Position, player.pCharacterSkill!.curSkill);
    }

    /// <summary>For games without a racer. Each frame it gets the player's place and skill bits.</summary>
    public void SectionLogicUpdate(Vector3 pos, int state) => logic.SectionUpdate(pos, state);

    /// <summary>Takes the whole track away.</summary>
    public void Release()
    {
        ActionStart = false;
        logic.RecycleAll();
    }

    public void Reload() => Release();

    /// <summary>Lays the next piece of road.</summary>
    public void CreateLogic_ScenePoint() => logic.RoadLogic_NextRoad();

    /// <summary>Drops a thing on the road.</summary>
    public SceneObject? AddProp(string name, string path, Vector3 pos) => logic.AddProp(name, path, pos);

    /// <summary>Fires something that flies until a plane's camera no longer sees it.</summary>
    public SceneObject? AddBullet(string name, string path, Vector3 pos) => logic.AddBullet(name, path, pos);

    /// <summary>The things of a unit, relative to a place.</summary>
    public void CreateProps(Vector3 pos, string key) => logic.CreateProps(pos, key);

    /// <summary>Places what stands before every road of the runner game.</summary>
    public void InitStep5() => logic.Init_Before_Opt();

    /// <summary>Moves the whole road back along z, so that it stays near the origin.</summary>
    public void ChangeRoadPropData(float minusZ) => logic.ChangeRoadPropData(minusZ);

    /// <summary>Removes things that lie nearer than x in both directions, if they may be removed.</summary>
    public void ClearAroundProps(Vector3 pos, float x) => logic.ClearAroundProps(pos, x);

    public void PropRecycle(SceneObject thing) => logic.PropRecycle(thing);

    /// <summary>From start to finish.</summary>
    public int GetLevelLength() => SectionData.Instance.GetLevelIDSceneLength();
    public int GetSelectLevelID() => SectionData.Instance.GetSelectLevelID();
}
