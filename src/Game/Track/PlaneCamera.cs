namespace FiveLanes.Game;

/// <summary>Looks down on the plane game's road, and tells the plane where the player points.</summary>
public sealed class PlaneCamera : Component
{
    /// <summary>Distance from the camera down to the plane.</summary>
    const float PlaneDepth = 68;

    static readonly Vector3 Place = new(0, 80, 30);

    /// <summary>Set by the scene that has one.</summary>
    public static PlaneCamera? Instance
    {
        get => World.Current.Find<PlaneCamera>();
        set => World.Current.SetSingle(value);
    }

    public Camera? ControlCamera { get; private set; }

    public void Init()
    {
        ControlCamera = Object.Get<Camera>();
        Object.Position = Place;
    }

    protected override void Update()
    {
        var pointer = World.Current.Pointer;
        if (pointer.IsPressed && ControlCamera != null && PlanePlayer.Instance is { } plane)
            plane.SetTargetPos(ControlCamera.ScreenToWorld(new(pointer.Position, PlaneDepth)));
    }
}
