namespace FiveLanes.Game;

/// <summary>Looks down on the plane game's road.</summary>
public sealed class PlaneCamera : Component
{
    /// <summary>Set by the scene that has one.</summary>
    public static PlaneCamera? Instance
    {
        get => World.Current.Find<PlaneCamera>() is { } known && known.Alive() ? known : null;
        set => World.Current.SetSingle(value);
    }
}
