namespace FiveLanes.Game;

/// <summary>A car on the race's road that comes towards the player.</summary>
public sealed class CarBase : ObstacleBase
{
    const int Speed = -10;

    public override void Init()
    {
        base.Init();
        aniBase.ResetBaseData(Speed);
    }

    protected override void UpdateState(float deltaTime, Vector3 pos, int state)
    {
        base.UpdateState(deltaTime, pos, state);
        aniBase.UpdateBehaviour(deltaTime, pos, state);
    }
}
