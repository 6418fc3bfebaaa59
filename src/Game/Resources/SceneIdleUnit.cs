namespace FiveLanes.Game;

/// <summary>A driver, alone or beside his vehicle. Drivers get a soft shadow, vehicles have their own.</summary>
public sealed class SceneIdleUnit : SceneUnit
{
    const string VEHICLE_PATH = "Prefabs/MSCarNEW/{0}", IDLEXC_PATH = "Prefabs/Characters/{0}_XCUI";

    const float ShadowReach = 50;

    static readonly Vector3 basePos = new(7.45f, 0.05f, -0.74f);

    /// <summary>Place of the driver who needs no vehicle.</summary>
    static readonly Vector3 Alone = new(1.3f, 0, 1.3f);

    SceneObject? CarRoot, RoleRoot;
    RenderShadow? IdleRenderShadow;

    public SceneIdleUnit() => CleanIdle();

    public override void CleanIdle()
    {
        IdleRoot?.Destroy();
        IdleRoot = new("SceneIdles");
        CarRoot = RoleRoot = null;
        CleanCarIdle();
        CleanRoleIdle();
    }

    public void CleanCarIdle() => Renew(ref CarRoot, "CarRoot");
    public void CleanRoleIdle() => Renew(ref RoleRoot, "RoleRoot");

    void Renew(ref SceneObject? root, string name)
    {
        root?.Destroy();
        root = new(name, IdleRoot);
    }

    public Animator? AddIdle(int id, Vector3 posFix)
    {
        ForgetEffects();
        return AddShadow(Add(id, RenderIdleUnit.IDLE_PATH, IdleRoot, basePos + posFix))?.Get<Animator>();
    }

    public void AddIdleWithCar(int id, Vector3 posFix) => AddIdleWithInfo(id, VEHICLE_PATH, posFix);

    /// <summary>Drivers and vehicles can be taken away by themselves.</summary>
    public Animator? AddIdleWithInfo(int id, string path, Vector3 posFix)
    {
        var isRole = Data.RoleDataHandle.isInfo(id);
        var model = Add(id, path, isRole ? RoleRoot : Data.VehicleDataHandle.isInfo(id) ? CarRoot : null, basePos + posFix);
        return (isRole ? AddShadow(model) : model)?.Get<Animator>();
    }

    public Animator? AddIdleRoleCar(int roleId, int carId, Vector3 roleV3, Vector3 carV3)
    {
        ForgetEffects();
        if (carId == RCPlayerData.SpecialCar) roleV3 = Alone;
        else AddIdleWithCar(carId, carV3);
        return AddIdleWithInfo(roleId, IDLEXC_PATH, roleV3);
    }

    SceneObject? AddShadow(SceneObject? model)
    {
        if (model == null) return null;
        IdleRenderShadow = new();
        IdleRenderShadow.SetTargetObject(model);
        IdleRenderShadow.CreateShadow(ShadowReach);
        return model;
    }

    /// <summary>The driver's shadow follows him.</summary>
    public void Update(float deltaTime) => IdleRenderShadow?.LateUpdate(deltaTime);
}
