namespace FiveLanes.Game;

/// <summary>On the runner's own volume: keeps him off the side walls, and ends his run at a wall ahead.</summary>
public sealed class GetItemChecker : Component
{
    const int WallDamage = 100;

    protected override void OnOverlapEnter(Volume own, Volume other)
    {
        if (other.Object.Layer != LayerDefine.LAYER_WALL_INDEX || RoleService.Instance.GetRunningRole() is not { } role) return;
        switch (other.Object.Name)
        {
            case "Wall_L": role.MoveLeftOrRight(1); break;
            case "Wall_R": role.MoveLeftOrRight(-1); break;
            case "Wall_F": HitFrontWall(role); break;
        }
    }

    static void HitFrontWall(Role role)
    {
        var run = GameData.Instance;
        if (run.IsLose) return;
        run.DeadType = EnumDataDef.DeadType.FrontColliderDead;
        if (run.DashTime <= 0)
        {
            run.MinusHp(WallDamage);
            return;
        }
        run.IsLose = true;
        role.CheckStateAndRemove();
        role.DeDash();
        // The robot that dashed is gone now.
        RoleService.Instance.GetRunningRole()?.Reborn();
    }
}
