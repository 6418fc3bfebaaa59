namespace FiveLanes.Game;

/// <summary>A rolling log.</summary>
public sealed class RollWoodObs : DynamicTrapObstacle
{
    protected override ObstacleLogic CreateLogic() => new ML_RollWoodObs();
}

public sealed class ML_RollWoodObs : ML_TrapStabObsLogic;

/// <summary>A boulder, turned along its way.</summary>
public sealed class RollStoneObs : PathTrap
{
    protected override ObstacleLogic CreateLogic() => new ML_RollStoneObs();

    protected override void OnFly(Vector3 way)
    {
        if (way != Vector3.Zero) Object.Rotation = Turn.Towards(way);
    }
}

public sealed class ML_RollStoneObs : ML_TrapStabObsLogic
{
    protected override void OnTouchedAgain() => Owner.PlayHittedEffect();
}
