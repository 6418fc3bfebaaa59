namespace FiveLanes.Game;

/// <summary>A and D step to the sides, W jumps.</summary>
public sealed class RoleLogic : RoleLogicBase
{
    /// <summary>Units moved in the first physics step of a rise or a fall; less in each step after it.</summary>
    const float mVerticalForce = 0.5f;

    // Units in each physics step.
    const float Speed = 1, SpeedInAir = 0.5f;

    float mForce;
    bool mIsFall;
    Mover? mController;

    protected override void OnCreate() => mController = Object.Get<Mover>();

    protected override void OnSetStatue() =>
        Object.GetOrAdd<RoleAni>().SetStatue(mERoleType == ERoleType.Move ? ERoleAniType.Run : ERoleAniType.Idle);

    protected override void OnUpdate()
    {
        var keys = World.Current.Keys;
        if (keys.IsPressed(Key.A)) mController?.Move(-Vector3.UnitX);
        else if (keys.IsPressed(Key.D)) mController?.Move(Vector3.UnitX);
        else if (keys.IsPressed(Key.W)) CallJump();
    }

    public void CallJump()
    {
        if (mERoleType == ERoleType.Jump) return;
        (mForce, mIsFall) = (mVerticalForce, false);
        SetStatue(ERoleType.Jump);
    }

    /// <summary>Ends a jump, at whatever height the figure is.</summary>
    public void ResetJumpInfo()
    {
        if (mERoleType == ERoleType.Jump) SetStatue(ERoleType.Move);
    }

    protected override void OnFixedUpdate()
    {
        if (mERoleType == ERoleType.Move) mController?.Move(Speed * Vector3.UnitZ);
        if (mERoleType != ERoleType.Jump) return;
        mForce = Math.Max(0, mForce - TimeManager.fixedDeltaTime);
        mController?.Move(new(0, mIsFall ? -mForce : mForce, SpeedInAir));
        if (mForce > 0) return;
        if (mIsFall) ResetJumpInfo();
        (mForce, mIsFall) = (mVerticalForce, true);
    }
}
