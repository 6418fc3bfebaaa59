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

/// <summary>Walks along its own x axis.</summary>
public class ML_Move : ObstacleLogic
{
    protected override float RecycleTime => 0.8f;
    protected virtual bool IsWalking => true;

    protected MonsterMaterial mMaterial => new(mData.material);

    protected override void OnRecycleObject() => Wear(mMaterial.NormalPath);

    protected override void OnLogicUpdate(float deltaTime)
    {
        base.OnLogicUpdate(deltaTime);
        if (IsActive && IsWalking) Thing.Position += mData.moveSpeed * deltaTime * Thing.Right;
    }

    protected override void OnInjury() => Wear(mMaterial.InjuryPath);

    protected void Wear(string path)
    {
        if (World.Current.Assets.Material(path) is not { } material) return;
        foreach (var part in Thing.GetAllBelow<MeshView>()) part.Tint = material.Tint;
    }
}

/// <summary>Stands, and counts when it is struck down.</summary>
public sealed class ML_Noob : ML_Move
{
    protected override bool IsWalking => false;

    protected override void OnDead()
    {
        base.OnDead();
        CountKill();
    }
}

/// <summary>Stands until it sees the runner.</summary>
public sealed class ML_TriggerMove : ML_Move
{
    const float mDistance = 15;

    bool mIsStand;

    protected override bool IsWalking => !mIsStand;

    protected override void OnRecycleObject()
    {
        base.OnRecycleObject();
        mIsStand = true;
    }

    protected override void OnLogicUpdate(float deltaTime)
    {
        base.OnLogicUpdate(deltaTime);
        if (!mIsStand || !Sees(mDistance)) return;
        mIsStand = false;
        Wear(mMaterial.WalkPath);
    }
}
