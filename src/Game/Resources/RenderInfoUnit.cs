namespace FiveLanes.Game;

/// <summary>Shows drivers and vehicles of the runner game inside a page's picture, seen a little from above.</summary>
public sealed class RenderInfoUnit(UIRawImage rImg) : RenderIdleUnit(rImg)
{
    const string ROLE_PATH = "Prefabs/MSHero/{0}", VEHICLE_PATH = "Prefabs/MSCarNEW/{0}";

    static readonly Vector3 Facing = new(7, 190, 0), EffectPlace = new(-2.6f, 0.5f, 6);

    /// <returns>Null when the id is neither a driver nor a vehicle.</returns>
    public Animator? AddIdle(int id, Vector3 posFix)
    {
        var data = DataCenter.Instance;
        var path = data.RoleDataHandle.isInfo(id) ? ROLE_PATH : data.VehicleDataHandle.isInfo(id) ? VEHICLE_PATH : null;
        return path == null ? null : AddIdle(id, posFix, path, Facing);
    }

    /// <param name="id">1 or 2; others have none.</param>
    public void CreateEffect(int id)
    {
        if (id is 1 or 2 && pIdleTrans != null && ModelEffects.Create(pIdleTrans, $"{10032 + id}", EffectPlace) is { } effect)
            LayerHelper.SetLayer(effect, RenderTexObj.ShowcaseLayer);
    }
}
