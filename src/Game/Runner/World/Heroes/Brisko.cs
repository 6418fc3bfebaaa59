namespace FiveLanes.Game;

/// <summary>The player's role.</summary>
public sealed class Brisko : Role
{
    // Seconds until it looks back, drawn from the first number to one below the second.
    static readonly (int From, int To) FirstLook = (2, 4), NextLook = (1, 4);

    public override void Init(int roleId)
    {
        base.Init(roleId);
        BackHeadTimer = Timer.CreateTimer(RandomHelper.GetRandom(FirstLook.From, FirstLook.To), _ => LookBack(), null);
        BackHeadTimer.Stop();
    }

    public override void StartTickBackHead() => BackHeadTimer?.Start();

    void LookBack()
    {
        AnimController.BackHead();
        BackHeadTimer!.Stop();
        if (pCurAnimState != EnumDataDef.AnimState.Run) return;
        BackHeadTimer.SetTotalTime(RandomHelper.GetRandom(NextLook.From, NextLook.To));
        BackHeadTimer.Start();
    }

    public override void Execute(float deltaTime)
    {
        base.Execute(deltaTime);
        BackHeadTimer?.Update(deltaTime);
    }
}
