namespace FiveLanes.Game;

public enum RoadType { None, StraightRoad, DoubleRoad, SlideRoad, InterruptedRoad, ClimbRoad, LoopRoad, StropRoad, SpiralRoad, FlickRoad }

/// <summary>A piece of a section's road.</summary>
public class XCRoadBase : Component
{
    const string ROAD_OBJECT = "RoadObj";

    /// <summary>No marker was found.</summary>
    public static readonly Vector3 DEFAULT_NEAREST_POINT = new(float.MaxValue, 0, 0);

    public RoadType roadType;
    public float roadLength;
    public SceneObject? startPointTransform, endPointTransform, deadPointTransform;
    /// <summary>Where a runner who fell may go on.</summary>
    public SceneObject[] roadSafeRebornPoint = [];

    public virtual void Init() { }
    public void Recycle() { }
    public void UpdateRoadGear(Vector3 rolePos) => OnUpdateRoadGear(rolePos);
    public Vector3 GetNearestRoad(SceneObject role) => DEFAULT_NEAREST_POINT;
    protected virtual void OnUpdateRoadGear(Vector3 rolePos) { }
    protected virtual void OnRecycle() { }
}

public sealed class StaticRoad : XCRoadBase;
