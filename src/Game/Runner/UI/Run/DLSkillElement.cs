namespace FiveLanes.Game;

/// <summary>A helper of the run: used from the player's stock, or else paid for.</summary>
public sealed class DLSkillElement : CoolDownButton
{
    /// <summary>A row of <see cref="DLPropData"/>.</summary>
    [Template] public int PropID { get; set; }

    public SkillElementConsume Consume { get; private set; } = SkillElementConsume.WhatIsThis;

    /// <summary>Opacity while a press does nothing.</summary>
    const float Faint = 0.45f;

    /// <summary>Called with the pressed button.</summary>
    public Action<SceneObject>? OnSkillClick { get; set; }

    public SkillElementState PropState =>
        IsCoolingDown ? SkillElementState.InUse : WasUsed ? SkillElementState.DisUse : SkillElementState.WhatIsThis;

    int ConsumeCount;
    float CD_ResetTime; // seconds
    UIImage? ConsumeImg, PropCountImg;
    UIText? NumConsumeCount, PropCount, PropNum;

    static PlayerData Player => DataCenter.Instance.PlayerData;

    public bool HasPrice => Consume is SkillElementConsume.ConsumeGold or SkillElementConsume.ConsumeDiamond;

    /// <summary>What the player lacks when he can't pay.</summary>
    public int Missing => HasPrice ? (int)Consume : PropID;

    /// <summary>The present that a press offers him then.</summary>
    public int Gift => DLPropData.dataMap[Missing].giftid;

    /// <summary>He gets it once a day.</summary>
    public bool HasGift => (HasPrice || Consume == SkillElementConsume.ConsumeRMB) && RunnerPurse.HasGift(Gift);

    bool CanPay => Player.GetPropNum(PropID) > 0 || (HasPrice && Player.GetPropNum(Missing) >= ConsumeCount);

    public override void OnCreate()
    {
        base.OnCreate();
        OnBindEventClick(go => OnSkillClick?.Invoke(go));
        ConsumeImg = GetElement<UIImage>("ConsumeImg");
        NumConsumeCount = GetElement<UIText>("ConsumeImg/NumConsumeCount");
        PropCountImg = GetElement<UIImage>("PropCountImg");
        PropCount = GetElement<UIText>("PropCountImg/PropCount");
        PropNum = GetElement<UIText>("PropNum");
    }

    public void SkillProp_Init(float fCDTime, SkillElementConsume consume, int consumeCount)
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
        ConsumeImg?.SetSprit(ImagePathDef.DLCOMMONPATH, (int)Consume);
        NumConsumeCount?.SetText(tuning.skillPropAddString + ConsumeCount);
    }

    protected override void LateUpdate()
    {
        base.LateUpdate();
        Object.GetOrAdd<Fader>().Alpha = CanPay || IsCoolingDown || HasGift ? 1 : Faint;
    }

    /// <summary>Pays for one use; false when there is too little.</summary>
    public bool UseThisSkill() =>
        HasPrice && Player.GetPropNum(PropID) < 1 ? Player.MinusProp((int)Consume, ConsumeCount) : Player.MinusProp(PropID, 1);

    /// <summary>Begins the wait after a use.</summary>
    public void CDInit() => SetCD(CD_ResetTime);
}
