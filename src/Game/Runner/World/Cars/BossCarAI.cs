namespace FiveLanes.Game;

/// <summary>Stands where it was placed.</summary>
public sealed class BossCarAI : ObstacleCarAI
{
    protected override void OnLogicUpdate(float deltaTime) { }
}
