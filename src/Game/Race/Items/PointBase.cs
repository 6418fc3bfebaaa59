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
public class PointBase : PropBase;

public sealed class PointGroupBase : PointBase
{
    /// <summary>All paths of the gate; null when the table has no such row.</summary>
    public List<PointClass>? GetPointList_Group() => null;

    /// <summary>The path that starts nearest to a place.</summary>
    public List<Vector3>? GetPointList_Class(Vector3 position) => null;
}
