namespace FiveLanes.Game;

public enum EMONSTER3D_LOGIC { None, Noob, TriggerMove, Move }

/// <summary>A monster that strikes at a runner within its reach. Its values stand in its row of the monster table.</summary>
public sealed class Monster3D : XCObstacleBase
{
    public EMONSTER3D_LOGIC mLogicType;

    protected override ObstacleLogic? CreateLogic() => mLogicType switch
    {
        EMONSTER3D_LOGIC.Noob => new ML_3DNoob(),
        EMONSTER3D_LOGIC.Move => new ML_3DMove(),
        EMONSTER3D_LOGIC.TriggerMove => new ML_3DTriggerMove(),
        _ => null,
    };
}
