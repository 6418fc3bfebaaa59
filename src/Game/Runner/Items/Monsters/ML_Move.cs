namespace FiveLanes.Game;

/// <summary>A simple monster walks along its own x axis.</summary>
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
