namespace FiveLanes.Game;

/// <summary>The figures that run: the player's role, or the robot that dashes in its place. The runner's states update them.</summary>
public sealed class RoleService : SystemBase
{
    const string RolePrefabPath = "Prefabs/Characters/{0}";

    /// <summary>The player's role, also while its double runs.</summary>
    public Role? RoleEntity { get; private set; }

    public Role? RobotEntity { get; private set; }

    public static RoleService Instance => World.Current.Single<RoleService>();

    /// <summary>Lets the present role begin again, or makes one.</summary>
    public Role? CreateRole(int roleId)
    {
        if (!RoleEntity.Alive()) RoleEntity = Create<Brisko>(roleId);
        RoleEntity?.Init(roleId);
        return RoleEntity;
    }

    /// <summary>The robot that stands in for the player's role.</summary>
    public Role? CreateRobot()
    {
        ClearRobot();
        var id = MSRoleData.dataMap.GetValueOrDefault(DataCenter.Instance.RoleDataHandle.curUseID)?.changerId ?? 0;
        RobotEntity = Create<Robot>(id);
        RobotEntity?.Init(id);
        return RobotEntity;
    }

    static T? Create<T>(int id) where T : Role, new()
    {
        var path = string.Format(RolePrefabPath, id);
        if (World.Current.Assets.Template(path)?.Copy() is { } figure) return figure.GetOrAdd<T>();
        Logger.Error("Missing " + path);
        return null;
    }

    public void ClearRobot()
    {
        if (RobotEntity.Alive()) RobotEntity.Exit();
        RobotEntity = null;
    }

    public void ClearRole()
    {
        GameData.Instance.Dash.PutOff();
        ClearRobot();
        if (RoleEntity.Alive()) RoleEntity.Exit();
        RoleEntity = null;
    }

    public Role? GetRunningRole() => RobotEntity.Alive() ? RobotEntity : RoleEntity.Alive() ? RoleEntity : null;

    /// <summary>Hides the role while its double runs, and shows it where that one has stopped.</summary>
    public void SetRoleVisible(bool visible)
    {
        if (!RoleEntity.Alive()) return;
        RoleEntity.SetPos(GameData.Instance.RolePrePos);
        RoleEntity.Object.LocalScale = visible ? Vector3.One : Vector3.Zero;
        RoleEntity.pRoadChecker.pCurrentIndex = GameData.Instance.PreRoadIndex;
        if (visible) RoleEntity.RefreshState();
    }

    protected override void OnSystemUpdate(float deltaTime)
    {
        GameData.Instance.Dash.Update(deltaTime);
        GetRunningRole()?.Execute(deltaTime);
    }
}
