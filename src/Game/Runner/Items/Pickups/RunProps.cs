namespace FiveLanes.Game;

// Pickups that count for the run.

public sealed class StarProp : PropsBase
{
    protected override void OnPick()
    {
        PlaySound(mId == Coin ? AudioNameDef.Coin : AudioNameDef.Prop);
        if (mId != Coin) return;
        TaskManager.Instance.TaskCollion(TaskStyle.Gold);
        var run = GameData.Instance;
        run.Spec_Coin += run.IsUseGold ? 2 : 1;
    }
}

/// <summary>Gold, silver and copper stars, by their ids.</summary>
public sealed class VenusProp : PropsBase
{
    protected override void OnPick()
    {
        PlaySound(AudioNameDef.Prop);
        var run = GameData.Instance;
        if (mId == 10001) run.GoldStarNum++;
        else if (mId == 10002) run.SilverStarNum++;
        else if (mId == 10003) run.CopperStarNum++;
    }
}

public sealed class BalloonProp : FuncProp
{
    protected override void OnPick()
    {
        ObUpdateScore(Object, PropData.dataMap.GetValueOrDefault(mId)?.uiScore ?? 0);
        GameData.Instance.BalloonNum++;
    }
}

/// <summary>Offers the gift packs of the stage, where that is switched on.</summary>
public sealed class GiftProp : PropsBase
{
    public GiftProp() => pItemType = EItemType.Gift;

    protected override void OnPick()
    {
        PlaySound(AudioNameDef.changjinglibao);
        if (DLGameGlobalData.Instance.useGameInsidePackage == 0 || SystemCaller.Instance.PublishMentGame != 1
            || !PassData.dataMap.TryGetValue(DataCenter.Instance.PassData.curGamePass, out var stage)) return;
        List<int> gifts = mId switch { 20111 => stage.fallAward, 20112 => stage.free1Award, 20113 => stage.free2Award, _ => [] };
        if (gifts.Count > 0) UIManager.Instance.GiftClickList(gifts, null, 1);
    }
}

/// <summary>The end of a stage, its start after a warm-up, or a gas station on the way, by its id.</summary>
public sealed class FinishProp : FuncProp
{
    public FinishProp() => pItemType = EItemType.FinishProp;

    protected override bool Stays => true;

    protected override void OnPick()
    {
        if (mId == (int)EnumDataDef.MSPropName.Finish) GameData.Instance.pIsWin = true;
        else if (mId == (int)EnumDataDef.MSPropName.GasStation) TaskManager.Instance.TaskCollion(TaskStyle.Oil);
        else if (mId != (int)EnumDataDef.MSPropName.Start) return;
        PropLogicManager.Instance.PropLogicChange(mId);
    }
}

/// <summary>Calls a boss.</summary>
public sealed class BossProp : PropsBase
{
    public int CreateBossId;

    public BossProp() => pItemType = EItemType.Boss;

    protected override void OnPick() => BossManager.Instance.CreateBoss(CreateBossId);
}

/// <summary>Thrown by a boss; some can be sent back at it.</summary>
public sealed class KaeshiBomb : PropsBase
{
    public bool CanKaeshi;
    public int Damage = 10;

    public KaeshiBomb() => isCanBeAbsorb = false;

    protected override void OnInit()
    {
        base.OnInit();
        Object.Find("Back")?.SetActive(CanKaeshi);
    }

    protected override void OnPick()
    {
        if (CanKaeshi) BossManager.Instance.pBoss?.BeAttack(Damage);
    }
}

/// <summary>Leads out of a run. A player who has lost can't go through before he is revived.</summary>
public abstract class SpaceGate : FuncProp
{
    protected SpaceGate() => pItemType = EItemType.BattleSpace;

    protected override bool Stays => true;

    protected override void OnGetItem(float sqrtDis)
    {
        if (!GameData.Instance.IsLose && Player is { Life.Left: > 0 }) base.OnGetItem(sqrtDis);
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
    protected override void OnPick()
    {
        if (GameStateManager.Instance.pCurrentGS is not RunnerState run || run is SubSpaceState || Player is not { } player) return;
        run.pSpace.pBattleSpaceResetPoint = Object.Position with { X = player.Body.Position.X } + Vector3.UnitY;
        GameStateManager.Instance.SwitchGS(run.pGameMode == EGameMode.EndlessGame ? new GSE2B() : new GSG2B());
    }
}
