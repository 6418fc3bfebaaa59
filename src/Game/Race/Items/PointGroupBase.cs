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
    /// <summary>All paths of the gate; null when the table has no such row.</summary>
    public List<PointClass>? GetPointList_Group()
    {
        if (!CfgCollectorManager.Instance.pWayPointIDGroupEditor.TryGetValue(BaseData, out var group)) return null;
        return group.Data.ConvertAll(path => new PointClass
        {
            ListV3 = path.PosV3List.ConvertAll(point => Object.Position + Vector3.Transform(point, Object.Rotation)),
            ListAction = path.PosActionList,
            MarkPath = int.Parse(path.MarkPath),
            MarkDegree = float.Parse(path.MarkDegree),
        });
    }

    /// <summary>The path that starts nearest to a place.</summary>
    public List<Vector3>? GetPointList_Class(Vector3 position) =>
        GetPointList_Group()?.MinBy(path => Vector3.Distance(path.ListV3[0], position))?.ListV3;
}
