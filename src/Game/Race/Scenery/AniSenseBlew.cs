namespace FiveLanes.Game;

/// <summary>Bursts when the player comes near, or throws a stream of things into the air.</summary>
public sealed class AniSenseBlew : AniBase
{
    const int LObjectMaxCount = 50;

    /// <summary>Seconds between two throws.</summary>
    const float LObjectMaxTime = 0.02f;

    /// <summary>Bursts when the player is nearer than this, and leaves a thing behind.</summary>
    public bool UseBlew;
    public float BlewDic;
    public int BlewObjectID;

    /// <summary>The burst removes what lies around it, up to this distance in both directions.</summary>
    public bool UseBlewCleanObjs;
    public float CleanObjsDic;

    /// <summary>Throws while the player is nearer than this.</summary>
    public bool UseLauncher;
    public float LauncherDic;
    public int LauncherObjectID;

    int LObjectCount;
    float LObjectCurTime;

    public override void Init()
    {
        base.Init();
        (LObjectCount, LObjectCurTime) = (0, 0);
        if (UseLauncher && PathOf(LauncherObjectID) is { } path) SectionLogic.PreloadProp($"{LauncherObjectID}", path, LObjectMaxCount);
        if (UseBlew && PathOf(BlewObjectID) is { } left) SectionLogic.PreloadProp($"{BlewObjectID}", left, 1);
    }

    public override void UpdateBehaviour(float deltaTime, Vector3 pos, int state)
    {
        var distance = Vector3.Distance(Object.Position, pos);
        if (UseLauncher && distance < LauncherDic && LObjectCount < LObjectMaxCount) Launch(deltaTime);
        if (UseBlew && distance < BlewDic) Burst();
    }

    void Burst()
    {
        if (UseBlewCleanObjs) SceneSectionManager.Instance?.ClearAroundProps(Object.Position, CleanObjsDic);
        Make(BlewObjectID, Object.Position);
        GameSpawnManager.Instance.SpawnEffect_Pos(EffectNameDef.Bang, Object.Position);
        Object.Get<ItemBase>()!.RecycleParent();
    }

    void Launch(float deltaTime)
    {
        if (LObjectCurTime <= LObjectMaxTime)
        {
            LObjectCurTime += deltaTime;
            return;
        }
        LObjectCurTime = 0;
        LObjectCount++;
        var way = new Vector3(RandomHelper.GetRandom(-2f, 2f), RandomHelper.GetRandom(15f, 30f), RandomHelper.GetRandom(-2f, 2f));
        Make(LauncherObjectID, Object.Position + 2 * Object.Up)?.Get<Thrown>()?.Push(Vector3.Transform(way, Object.Rotation));
    }

    static SceneObject? Make(int id, Vector3 place) => PathOf(id) is { } path ? SceneSectionManager.Instance?.AddProp($"{id}", path, place) : null;
}
