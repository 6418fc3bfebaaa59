namespace FiveLanes.Game;

/// <summary>The track of races, and the steps that build it.</summary>
public sealed class CommonSectionLogic : SceneSectionLogic
{
    /// <summary>The first piece begins here, a little behind the racers.</summary>
    static readonly Vector3 StartOffsetPositon = new(0, 0, -10);

    public static CommonSectionLogic Instance => World.Current.Single<CommonSectionLogic>();

    /// <summary>Road pieces that are worth making in advance.</summary>
    public string[] RoadIDName { get; } = [.. Enumerable.Range(30000, 20).Concat(Enumerable.Range(30030, 20)).Select(id => $"{id}")];

    /// <summary>Back to the level's own road.</summary>
    public override void Init(int level, int baseData)
    {
        base.Init(level, baseData);
        SectionData.Instance.RecoverLevelScene();
    }

    // Once, behind the loading page

    /// <summary>A new track, with nothing on it.</summary>
    public void InitStep2()
    {
        ClearSectionLogic();
        sLogic = new();
    }

    /// <summary>Two copies of the piece with this index in <see cref="RoadIDName"/>.</summary>
    public void PreLoadRoad(int id)
    {
        if (id >= RoadIDName.Length) return;
        if (SectionData.UnitPathScene.TryGetValue(RoadIDName[id], out var row)) SectionLogic.PreloadRoad(RoadIDName[id], row.Path, 2);
        else Log.Error($"no road piece {RoadIDName[id]}");
    }

    // For each race, in this order

    /// <summary>The track rests until it is built.</summary>
    public void InitStep0() => SectionStateFlag = false;

    /// <summary>Chooses the level's road.</summary>
    public void InitStep1(int level) => SectionData.Instance.Init(level);

    /// <summary>Back to the start, with nothing on the road.</summary>
    public void InitStep3()
    {
        sLogic.InitExternalData(StartOffsetPositon);
        sLogic.InitData();
    }

    /// <summary>Places what can lie behind the start. Races leave this out: their first piece has some road behind it.</summary>
    public void InitStep5() => sLogic.Init_Before_Opt();

    /// <summary>From now on the track gets its frames.</summary>
    public void InitStep6() => SectionStateFlag = true;

    /// <summary>Lays the first pieces, a few milliseconds of work in each step.</summary>
    public IEnumerator<Wait> Init_Map() => sLogic.InitRoadProp_Point();

    /// <summary>From start to finish.</summary>
    public int GetLength() => SectionData.Instance.GetLevelIDSceneLength();
    public int GetSelectLevelID() => SectionData.Instance.GetSelectLevelID();
}
