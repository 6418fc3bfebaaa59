namespace FiveLanes.Game;

/// <summary>Switches for a debug run: 1 is on. Nothing reads them yet.</summary>
public sealed class UIControlParam
{
    public static UIControlParam mInstance => World.Current.Single<UIControlParam>();

    /// <summary>Picture on buy buttons: 0 claim, 1 buy, 2 snap up.</summary>
    public int mBuyToggle = 1;

    public int mShowTipToggle = 1, mTouShuToggle = 1, mLimitGiftToggle = 1, mAPackageToggle = 1, mBPackageToggle = 1, mCPackageToggle = 1,
        mDPackageToggle = 1, mFreePackageToggle = 1, mExitPackageToggle = 1, mPackageTypeToggle = 1;
}

/// <summary>Switches of a debug run, set before the game starts.</summary>
public sealed class UIAllControlPanel : UIBoxBase
{
    static readonly (string Name, Action<UIControlParam, int> Set)[] Toggles =
    [
        ("ShowTipToggle", (param, on) => param.mShowTipToggle = on), ("TouShuToggle", (param, on) => param.mTouShuToggle = on),
        ("LimitGiftToggle", (param, on) => param.mLimitGiftToggle = on), ("APackageToggle", (param, on) => param.mAPackageToggle = on),
        ("BPackageToggle", (param, on) => param.mBPackageToggle = on), ("CPackageToggle", (param, on) => param.mCPackageToggle = on),
        ("DPackageToggle", (param, on) => param.mDPackageToggle = on), ("FreePackageToggle", (param, on) => param.mFreePackageToggle = on),
        ("ExitPackageToggle", (param, on) => param.mExitPackageToggle = on), ("PackageTypeToggle", (param, on) => param.mPackageTypeToggle = on),
    ];

    /// <summary>The value of <see cref="UIControlParam.mBuyToggle"/> for each text of the list.</summary>
    static readonly int[] BuyModes = [1, 0, 2];

    Action<bool>? mSAction;

    /// <summary>Called once, by the start button.</summary>
    public void SetParam(Action<bool>? action) => mSAction = action;

    public override void OnCreate()
    {
        base.OnCreate();
        GetButton("StartGame", Begin);
        foreach (var (name, set) in Toggles)
            if (Object.Find("Control/" + name)?.Get<Toggle>() is { } toggle) toggle.Changed += on => set(UIControlParam.mInstance, on ? 1 : 0);
        if (Object.Find("ControlOther/BuyDropDown")?.Get<DropDown>() is not { } list) return;
        list.SetOptions("购买", "领取", "抢购");
        list.Changed += option => UIControlParam.mInstance.mBuyToggle = BuyModes[option];
    }

    void Begin()
    {
        CallOnce(ref mSAction);
        Hide();
    }
}
