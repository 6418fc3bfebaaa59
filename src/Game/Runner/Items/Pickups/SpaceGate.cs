namespace FiveLanes.Game;

/// <summary>Leads out of a run: not who has lost, before he is revived, and nobody after the finish.</summary>
public abstract class SpaceGate : FuncProp
{
    protected SpaceGate() => pItemType = EItemType.BattleSpace;

    protected override bool Stays => true;

    protected override void OnGetItem(float sqrtDis)
    {
        if (!GameData.Instance.pIsWin && Player is { HasLost: false }) base.OnGetItem(sqrtDis);
    }
}

/// <summary>The way to a lottery space.</summary>
public sealed class BattleSpaceProp : SpaceGate
{
    /// <summary>Its level.</summary>
    public int BattleSpaceId;

    protected override void OnPick()
    {
        CreateLotterySpaceManager.Instance.pLevelID = BattleSpaceId;
        if (GameStateManager.Instance.pCurrentGS is not { pGameMode: EGameMode.NormalGame } or SubSpaceState) return;
        CreateSectionManager.Instance.pBattleSpaceResetPoint = Object.Position + Vector3.UnitY;
        GameStateManager.Instance.SwitchGS(new GSG2L());
    }
}

/// <summary>The way to the battle space. After it the run goes on from here, in the same lane.</summary>
public sealed class BattleGate : SpaceGate
{
    /// <summary>Seconds until it goes, behind the clouds: on the way back it would hide the runner.</summary>
    const float Shown = 1;

    protected override void OnPick()
    {
        if (GameStateManager.Instance.pCurrentGS is not RunnerState run || run is SubSpaceState || Player is not { } player) return;
        run.pSpace.pBattleSpaceResetPoint = Object.Position with { X = player.Body.Position.X } + Vector3.UnitY;
        GameStateManager.Instance.SwitchGS(run.pGameMode == EGameMode.EndlessGame ? new GSE2B() : new GSG2B());
        StartRoutine(DespawnSelf(Shown));
    }
}
