namespace FiveLanes.Game;

public enum EMONSTER2D_LOGIC { None, Noob, Move, TriggerMove }

/// <summary>A simple monster: its colour shows its state. Its values stand in its row of the monster table.</summary>
public sealed class Monster2D : XCObstacleBase
{
    public EMONSTER2D_LOGIC mLogicType;

    protected override ObstacleLogic? CreateLogic() => mLogicType switch
    {
        EMONSTER2D_LOGIC.Noob => new ML_Noob(),
        EMONSTER2D_LOGIC.Move => new ML_Move(),
        EMONSTER2D_LOGIC.TriggerMove => new ML_TriggerMove(),
        _ => null,
    };
}

/// <summary>The tints that a row of the monster table names: "normal:path|injury:path|walk:path".</summary>
public sealed class MonsterMaterial(string text)
{
    readonly string[] details = [.. text.Split('|').Select(part => part.Split(':').ElementAtOrDefault(1) ?? "")];

    public string NormalPath => details[0];
    public string InjuryPath => details.ElementAtOrDefault(1) ?? "";
    public string WalkPath => details.ElementAtOrDefault(2) ?? "";
}
