namespace FiveLanes.Game;

/// <summary>Lets made-up news of winners run by, again and again.</summary>
public sealed class UIScratchAD : UIElement
{
    static readonly string[] mPhoneHead = ["135", "158", "130", "188", "137", "155", "130", "189"], mPointRan = ["450", "600", "900", "1200", "3600", "7200"];

    // Seconds: before the first news, before one goes, before the next comes.
    const float FirstWait = 2, StayTime = 1.5f, GapTime = 4;

    SceneObject? content;
    UIText? mContent;
    UITweenPosition? mUIPos;

    public override void OnCreate()
    {
        base.OnCreate();
        mContent = GetElement<UIText>("Content/Mask/AD/Content");
        content = Object.Find("Content");
        content?.SetActive(false);
        mUIPos = content?.Get<UITweenPosition>();
        mUIPos?.Stop();
        mUIPos?.AddOnFinished(_ => StartRoutine(Next()));
    }

    public override void OnShow()
    {
        base.OnShow();
        content?.SetActive(false);
        StartRoutine(Display(FirstWait));
    }

    IEnumerator<Wait> Next()
    {
        yield return Wait.Seconds(StayTime);
        content?.SetActive(false);
        yield return Wait.For(Display(GapTime));
    }

    IEnumerator<Wait> Display(float wait)
    {
        yield return Wait.Seconds(wait);
        content?.SetActive(true);
        mContent?.SetText(GetContent());
        PlayTweener(mUIPos);
    }

    static string GetContent() =>
        $"<color=#FFFFFF>恭喜用户{Any(mPhoneHead)}******{RandomHelper.GetRandom(1001, 9999)}，鸿运当头中了</color>"
        + $"<color=#FF0000>{Any(mPointRan)}</color><color=#FFFFFF>张票</color>";

    static string Any(string[] list) => list[RandomHelper.GetRandom(list.Length)];
}
