namespace FiveLanes.Game;

// Reads a unit that was built by hand in the editor's scene. The names of its things begin with their templates' ids:
// "30001_road", "40050 coin". What has no such name is left out.
public static partial class GameEditorData
{
    const string UnitRoadGroupName = "Group";

    /// <summary>Place, turn in degrees and size as the tables write them.</summary>
    public static string GetCompress(Vector3 pos, Vector3 rot, Vector3 scale)
    {
        return $"{Text(pos)}^{Text(rot)}^{Text(scale)}";

        // Adding 0 turns "-0" into "0".
        static string Text(Vector3 v) => $"{0f + v.X:G7}*{0f + v.Y:G7}*{0f + v.Z:G7}";
    }

    /// <summary>The first of the things, in the world.</summary>
    public static void GetSingleData(SceneObject Item, List<UnitInfoData> list) => Take(Item.Children.Take(1), list, WorldPose);

    /// <summary>All things, in the world.</summary>
    public static void GetData(SceneObject Item, List<UnitInfoData> list) => Take(Item.Children, list, WorldPose);

    /// <summary>Things and groups of things, each relative to what it lies in.</summary>
    public static void GetData_WithGroup(SceneObject Item, List<UnitInfoData> list, List<UnitInfoDataGroup> listGroup)
    {
        Take(Item.Children, list, LocalPose);
        foreach (var child in Item.Children)
            if (IdOf(child) == null && child.Name.Split('_', ' ')[0] == UnitRoadGroupName) listGroup.Add(Group(child, child.Name));
    }

    public static void GetData_WithGroup(string key, SceneObject Item, out UnitInfoDataGroup listGroup) => listGroup = Group(Item, $"{UnitRoadGroupName}_{key}");

    /// <summary>Fills a unit with what stands below the editor's "UnitRoadParent"; when that is empty the unit stays as it is.</summary>
    public static void SaveJson_Node(string key, OrderedDictionary<string, UnitInfoDetail> IDM)
    {
        var (list, groups) = (new List<UnitInfoData>(), new List<UnitInfoDataGroup>());
        var parent = World.Current.FindObject(UnitRoadParent);
        if (parent?.Find(PrefabRoadItem) is { } road) GetSingleData(road, list);
        if (parent?.Find(PrefabPropItem) is { } props) GetData_WithGroup(props, list, groups);
        if (list.Count > 0) (IDM[key].Data, IDM[key].DataGroup) = (list, groups);
    }

    /// <summary>The same with places in the world; groups stay as they were.</summary>
    public static void SaveJson_Node_UnSafe(string key, OrderedDictionary<string, UnitInfoDetail> IDM)
    {
        var list = new List<UnitInfoData>();
        var parent = World.Current.FindObject(UnitRoadParent);
        foreach (var name in (string[])[PrefabRoadItem, PrefabPropItem])
            if (parent?.Find(name) is { } items) GetData(items, list);
        if (list.Count > 0) IDM[key].Data = list;
    }

    static UnitInfoDataGroup Group(SceneObject at, string name)
    {
        var group = new UnitInfoDataGroup { GroupName = name, GroupMatrix = LocalPose(at) };
        Take(at.Children, group.Data, LocalPose);
        return group;
    }

    static void Take(IEnumerable<SceneObject> things, List<UnitInfoData> list, Func<SceneObject, Pose> pose)
    {
        foreach (var thing in things)
            if (IdOf(thing) is { } id) list.Add(new() { CID = $"{id}", DMatrix = pose(thing), BaseData = thing.Get<BaseBase>()!.BaseData });
    }

    static int? IdOf(SceneObject thing) =>
        int.TryParse(thing.Name.Split('_')[0], out var id) || int.TryParse(thing.Name.Split(' ')[0], out id) ? id : null;

    static Pose WorldPose(SceneObject thing) => new(thing.Position, thing.Rotation, thing.LocalScale);
    static Pose LocalPose(SceneObject thing) => new(thing.LocalPosition, thing.LocalRotation, thing.LocalScale);
}
