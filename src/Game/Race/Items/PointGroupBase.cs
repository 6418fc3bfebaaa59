namespace FiveLanes.Game;

/// <summary>One path for racers: places in the world, an action for each, and the lane it belongs to.</summary>
public sealed class PointClass
{
    public List<Vector3> ListV3 = [];
    public List<int> ListAction = [];
    public int MarkPath;
    public float MarkDegree;
}

/// <summary>A gate that knows paths; <see cref="BaseBase.BaseData"/> names their row.</summary>
public sealed class PointGroupBase : PropBase
{
    List<PointClass>? paths;

    // Worked out when the gate is placed, not in the middle of the race.
    public override void Init()
    {
        base.Init();
        paths = CfgCollectorManager.Instance.pWayPointIDGroupEditor.GetValueOrDefault(BaseData)?.Data.ConvertAll(path => new PointClass
        {
            ListV3 = path.PosV3List.ConvertAll(point => Object.Position + Vector3.Transform(point, Object.Rotation)),
            ListAction = path.PosActionList,
            MarkPath = int.Parse(path.MarkPath),
            MarkDegree = float.Parse(path.MarkDegree),
        });
    }

    /// <summary>All paths of the gate; null when the table has no such row.</summary>
    public List<PointClass>? GetPointList_Group() => paths;

    /// <summary>The path that starts nearest to a place.</summary>
    public List<Vector3>? GetPointList_Class(Vector3 position) => paths?.MinBy(path => Vector3.Distance(path.ListV3[0], position))?.ListV3;
}
