namespace FiveLanes.Game;

// A figure for trying out moves with the keyboard, apart from the runner game: it runs only where a scene carries a RoleTest.

public sealed class RoleTest : Component
{
    /// <summary>The figure, with a mover.</summary>
    [Template] public SceneObject? pObj;

    protected override void OnStart() => pObj?.GetOrAdd<RoleLogic>().SetStatue(ERoleType.Move);
}

public sealed class RoleAni : RoleAniBase
{
    protected override void OnSetStatue()
    {
        if (IsExistTrigger(mERoleAniType.ToString())) mAnimator!.SetTrigger(mERoleAniType.ToString());
    }
}
