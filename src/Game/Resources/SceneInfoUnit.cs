namespace FiveLanes.Game;

/// <summary>One driver or vehicle with what it can do.</summary>
public sealed class SceneInfoUnit : SceneUnit
{
    const string VEHICLE_PATH = "Prefabs/MSCAR/{0}";

    static readonly Vector3 Place = new(7.45f, 0, -0.74f);

    public SceneInfoUnit() => CleanIdle();

    public override void CleanIdle()
    {
        IdleRoot?.Destroy();
        IdleRoot = new("SceneInfoUnit") { Position = Place };
    }

    /// <returns>Null when the id is neither a driver nor a vehicle.</returns>
    public Animator? AddIdle(int id, Vector3 posFix)
    {
        ForgetEffects();
        var path = Data.RoleDataHandle.isInfo(id) ? ROLE_PATH : Data.VehicleDataHandle.isInfo(id) ? VEHICLE_PATH : null;
        return path == null ? null : Add(id, path, IdleRoot, posFix)?.Get<Animator>();
    }
}
