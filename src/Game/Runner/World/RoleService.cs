namespace FiveLanes.Game;

/// <summary>Who runs at the moment: the player's role, or the robot that dashes in its place. The runner's states tick it.</summary>
public sealed class RoleService : SystemBase
{
    public static RoleService Instance => World.Current.Single<RoleService>();

    public Role? CreateRole(int roleId) => null;
    public Role? CreateRobot() => null;
    public void ClearRobot() { }
    public void ClearRole() { }
    public Role? GetRunningRole() => null;
    public void SetRoleVisible(bool visible) { }
}
