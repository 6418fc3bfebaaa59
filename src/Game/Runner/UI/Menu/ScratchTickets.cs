namespace FiveLanes.Game;

/// <summary>A ticket whose cover is wiped away from a prize.</summary>
public sealed class UIScratchTicket : UIImage
{
    UIImage? mTargetAward, mMask;
    SceneObject? mLightEffect;
    UITweenerFill? mMaskTweener;
    bool mIsLight;

    public override void OnCreate()
    {
        base.OnCreate();
        mTargetAward = GetElement<UIImage>("TargetAward");
        mMask = GetElement<UIImage>("Mask");
        mLightEffect = Object.Find("Light");
        mMaskTweener = mMask?.Object.Get<UITweenerFill>();
    }

    public void Setup(string path) => SetSprit(ObjectLoader.GetSpriteBySpriteHolder(path));

    /// <param name="path">Picture of the prize; nothing: no prize.</param>
    public void SetTargetAward(string? path)
    {
        if (string.IsNullOrEmpty(path)) mTargetAward?.SetActive(false);
        else mTargetAward?.SetSpritWithActive(path);
    }

    public void Play() => mMaskTweener?.Play(true);

    public void Scratchout() => Cover(0);

    public void Reset()
    {
        Cover(1);
        mLightEffect?.SetActive(false);
        mIsLight = false;
    }

    void Cover(float share)
    {
        mMaskTweener?.ResetToBeginning();
        mMaskTweener?.Stop();
        if (mMask?.image is { } cover) cover.Fill = share;
    }

    /// <summary>False when it shines already.</summary>
    public bool Light()
    {
        if (mIsLight) return false;
        mLightEffect?.SetActive(true);
        return mIsLight = true;
    }

    public void AddOperatorOnFinish(Action<UITweenerBase> callback) => mMaskTweener?.AddOnFinished(callback);
}

public interface IScratchNotify
{
    void OnScratched(UIScratchTicketList list, UIScratchTicket ticket);

    /// <summary>The whole row is scratched; called before the call for its last ticket.</summary>
    void OnScratchOut(UIScratchTicketList list);
}

/// <summary>A row of tickets that are scratched one after the other. "Begin" and "End" only mark its ends.</summary>
public sealed class UIScratchTicketList : UIElement
{
    readonly List<UIScratchTicket> mTicketList = [];
    IScratchNotify? mListener;

    public SceneObject? pBeginNode { get; private set; }
    public SceneObject? pEndNode { get; private set; }
    public int Count => mTicketList.Count;
    public UIScratchTicket this[int index] => mTicketList[index];

    public override void OnCreate()
    {
        base.OnCreate();
        pBeginNode = Object.Find("Begin");
        pEndNode = Object.Find("End");
        foreach (var child in Object.Children)
            if (child != pBeginNode && child != pEndNode && GetElement<UIScratchTicket>(child.Name) is { } ticket) mTicketList.Add(ticket);
        for (var i = 0; i < Count; i++)
        {
            var (ticket, next) = (mTicketList[i], i + 1 < Count ? mTicketList[i + 1] : null);
            ticket.AddOperatorOnFinish(_ =>
            {
                if (next != null) next.Play();
                else mListener?.OnScratchOut(this);
                mListener?.OnScratched(this, ticket);
            });
        }
    }

    public int GetTicketIndex(UIScratchTicket ticket) => mTicketList.IndexOf(ticket);
    public void SetListener(IScratchNotify? listener) => mListener = listener;

    // A shorter list leaves the last tickets as they are.
    public void SetupTargetAward(List<string> paths) => Each(paths, (ticket, path) => ticket.SetTargetAward(path));
    public void SetupSprite(List<string> paths) => Each(paths, (ticket, path) => ticket.Setup(path));

    void Each(List<string> paths, Action<UIScratchTicket, string> set)
    {
        foreach (var (ticket, path) in mTicketList.Zip(paths)) set(ticket, path);
    }

    public void Play() => mTicketList.FirstOrDefault()?.Play();
    public void Reset() => mTicketList.ForEach(ticket => ticket.Reset());
    public void AllLight() => mTicketList.ForEach(ticket => ticket.Light());
    public void AllScratchout() => mTicketList.ForEach(ticket => ticket.Scratchout());
}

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
