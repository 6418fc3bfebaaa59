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

/// <summary>The space in which the runner's blow hits. It strikes once each time it is switched on.</summary>
public sealed class HitBoxChecker : Component
{
    /// <summary>Seconds.</summary>
    const float BlowTime = 0.3f;

    protected override void OnEnabled() => StartRoutine(End());

    IEnumerator<Wait> End()
    {
        yield return Wait.Seconds(BlowTime);
        Object.SetActive(false);
    }

    protected override void OnOverlapEnter(Volume own, Volume other)
    {
        if (other.Object.Tag == "Item") (other.Object.Get<XCObstacleBase>() ?? other.Object.Parent?.Get<XCObstacleBase>())?.ItemBeAttack();
    }
}

/// <summary>After a while it strikes a role that stands to its right.</summary>
public sealed class AttackEffectTrigger : Component
{
    /// <param name="distance">Half the width of the space.</param>
    /// <param name="delay">Seconds.</param>
    public void CheckColliders(float distance, float delay) => StartRoutine(Check(distance, delay));

    IEnumerator<Wait> Check(float distance, float delay)
    {
        yield return Wait.Seconds(delay);
        var middle = Object.Position + distance * Vector3.UnitX;
        foreach (var obstacle in World.Current.FindAll<XCObstacleBase>())
            if (obstacle.pIsActive && Vector3.Distance(obstacle.Object.Position, middle) <= distance) obstacle.ItemBeAttack();
    }
}
