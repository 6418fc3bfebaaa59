namespace FiveLanes.Game;

/// <summary>The plane of the plane game. Others can fly beside it: each takes one of the places below its node "Wingman".</summary>
public sealed class PlanePlayer : ItemBase
{
    /// <summary>Names of the places.</summary>
    public const string LeftWingman = "LeftWingman", RightWingman = "RightWingman", TristateWingman = "TristateWingman";

    const string WingmanNode = "Wingman", WingmanID = "40050", WingmanPath = "Prefabs/GameScene/Prop/ERWindman01";

    static readonly Vector3 Start = new(0, 12, 0);

    /// <summary>Name of a place, and whether it is taken.</summary>
    readonly OrderedDictionary<string, bool> dicWingman = [];

    readonly List<SceneObject> ListTfWingman = [];

    /// <summary>Set by the scene that has one.</summary>
    public static PlanePlayer? Instance
    {
        get => World.Current.Find<PlanePlayer>();
        set => World.Current.SetSingle(value);
    }

    public override void Init()
    {
        Object.Position = Start;
        base.Init();
        InitBaseCollider([]);
        ListTfWingman.Clear();
        dicWingman.Clear();
        foreach (var place in Object.Find(WingmanNode)?.Children ?? []) dicWingman[place.Name] = false;
    }

    /// <summary>Gives the first free place to a plane. In the third place no plane appears.</summary>
    public void AddWingman()
    {
        var place = dicWingman.FirstOrDefault(static place => !place.Value && place.Key is LeftWingman or RightWingman or TristateWingman).Key;
        if (place == null) return;
        dicWingman[place] = true;
        if (place != TristateWingman && PlaneSectionManager.Instance?.AddProp(WingmanID, WingmanPath, Object.Position) is { } wingman)
            ListTfWingman.Add(wingman);
    }

    /// <summary>Frees a place and forgets planes that no longer fly.</summary>
    public void DestroyWingman(string id)
    {
        dicWingman[id] = false;
        ListTfWingman.RemoveAll(static wingman => !wingman.ActiveInTree);
    }

    public void RecycleWingmans()
    {
        foreach (var wingman in ListTfWingman)
            if (wingman.ActiveInTree) GameSpawnManager.Instance.DespawnProp(wingman);
        ListTfWingman.Clear();
    }

    /// <summary>A plane has no skills, and nothing harms it.</summary>
    public int GetSkill() => 0;
    public void Damage(float damage) { }

    /// <summary>Where the player points; the plane doesn't fly there yet.</summary>
    public void SetTargetPos(Vector3 pos) { }
}
