namespace FiveLanes.Game;

// Obstacles that differ by their template.

public sealed class GoldBoxObs : XCObstacleBase;
public sealed class IceObs : XCObstacleBase;
public sealed class BlockObs : XCObstacleBase;
public sealed class StoneObs : XCObstacleBase;
public sealed class SpikyBallObs : XCObstacleBase;

public sealed class FireStabObs : XCObstacleBase
{
    protected override ObstacleLogic CreateLogic() => new ML_FireInHole();
}

public sealed class GroundStabObs : XCObstacleBase
{
    protected override ObstacleLogic CreateLogic() => new ML_GroundStabObs();
}

public sealed class SmokeStabObs : XCObstacleBase
{
    protected override ObstacleLogic CreateLogic() => new ML_SmokeStabObs();
}

/// <summary>Can be run through, and no blow harms it.</summary>
public sealed class WoodenBoxObs : XCObstacleBase
{
    protected override void OnInit()
    {
        if (Object.Get<Volume>() is { } box) box.Trigger = true;
    }

    public override void BeAttack(int hpDecrease) { }
}
