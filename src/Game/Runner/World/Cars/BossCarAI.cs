namespace FiveLanes.Game;

/// <summary>A boss's car stands where it was placed.</summary>
public sealed class BossCarAI : ObstacleCarAI
{
    protected override void OnLogicUpdate(float deltaTime) { }
}
