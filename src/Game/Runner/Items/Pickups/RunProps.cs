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
