namespace FiveLanes.Game;

/// <summary>The plane of the plane game.</summary>
public sealed class PlanePlayer : ItemBase
{
    /// <summary>Set by the scene that has one.</summary>
    public static PlanePlayer? Instance
    {
        get => World.Current.Find<PlanePlayer>() is { } known && known.Alive() ? known : null;
        set => World.Current.SetSingle(value);
    }

    /// <summary>Where the player points; the plane doesn't fly there yet.</summary>
    public void SetTargetPos(Vector3 pos) { }
}
