namespace FiveLanes.Game;

/// <summary>The end of a run that was lost.</summary>
public sealed class DLFailurePanel : PausingPage
{
    const int HelperGift = 210;

    public override void OnCreate()
    {
        base.OnCreate();
        GetButton("BtnList/BackBtn", () => Runner.GoHome(this));
        GetButton("BtnList/AgainBtn", () => Runner.PlayAgain(this));
        GetButton("BtnList/PowerUps", ShopForHelpers);
    }

    public override void OnShow()
    {
        base.OnShow();
        Runner.PlaySound("UI_lose");
        Runner.PlaySound("shibai");
    }

    /// <summary>For the next try.</summary>
    void ShopForHelpers()
    {
        if (SystemCaller.Instance.PublishMentGame == 1) UIManager.Instance.GiftClickSingle(HelperGift);
        else Runner.GoHome(this, typeof(DLPassSelectProp));
    }
}
