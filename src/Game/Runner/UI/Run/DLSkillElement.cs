namespace FiveLanes.Game;

/// <summary>A helper of the run: used from the player's stock, or else paid for.</summary>
public sealed class DLSkillElement : CoolDownButton
{
    /// <summary>A row of <see cref="DLPropData"/>.</summary>
    [Template] public int PropID { get; set; }

    /// <summary>The currency that pays for it.</summary>
    public int Consume { get; private set; }

    int ConsumeCount;
    float CD_ResetTime; // seconds
    UIImage? ConsumeImg, PropCountImg;
    UIText? NumConsumeCount, PropCount, PropNum;

    static PlayerData Player => DataCenter.Instance.PlayerData;

    public bool HasPrice => Consume is RunnerProp.Gold or RunnerProp.Diamond;

    public override void OnCreate()
    {
        base.OnCreate();
        ConsumeImg = GetElement<UIImage>("ConsumeImg");
        NumConsumeCount = GetElement<UIText>("ConsumeImg/NumConsumeCount");
        PropCountImg = GetElement<UIImage>("PropCountImg");
        PropCount = GetElement<UIText>("PropCountImg/PropCount");
        PropNum = GetElement<UIText>("PropNum");
    }

    public void SkillProp_Init(float fCDTime, int consume, int consumeCount)
    {
        (CD_ResetTime, Consume, ConsumeCount) = (fCDTime, consume, consumeCount);
        UI_OnShow();
    }

    /// <summary>Shows how many there are, or else the price of one.</summary>
    public void UI_OnShow()
    {
        var (tuning, own) = (DLGameGlobalData.Instance, Player.GetPropNum(PropID));
        var (showsCount, isPlain) = (own > 0 || !HasPrice, tuning.gameSkillStyle != 0);
        PropNum?.SetActive(showsCount && isPlain);
        PropNum?.SetText(tuning.skillPropAddString + own);
        PropCountImg?.SetActive(own > 0 && !isPlain);
        PropCount?.SetText(own);
        ConsumeImg?.SetActive(!showsCount);
        if (showsCount) return;
        ConsumeImg?.SetSprit(ImagePathDef.DLCOMMONPATH, Consume);
        NumConsumeCount?.SetText(tuning.skillPropAddString + ConsumeCount);
    }

    /// <summary>Pays for one use and begins the wait; false when there is too little.</summary>
    public bool UseThisSkill()
    {
        var isPaid = HasPrice && Player.GetPropNum(PropID) < 1 ? Player.MinusProp(Consume, ConsumeCount) : Player.MinusProp(PropID, 1);
        if (isPaid) SetCD(CD_ResetTime);
        return isPaid;
    }
}
