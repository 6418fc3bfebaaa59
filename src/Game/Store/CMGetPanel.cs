namespace FiveLanes.Game;

/// <summary>Shows the things that the player has just got, and closes by itself. <see cref="ShowGetPanel"/> opens it.</summary>
public sealed class CMGetPanel : UIBoxBase
{
    const string Pictures = "Image/CM/CMGetPanel/";

    /// <summary>Real seconds; 0: only the button closes the page.</summary>
    public int automaticHideTime = 2;

    SceneObject? mObjOrigin;
    UIImage? mImgTitle;
    GetPropContextInfo? mGetPropContextInfo;
    Timer? panelHideTimer;

    public override void OnCreate()
    {
        base.OnCreate();
        mObjOrigin = Object.Find("Content/Grid/Item");
        mObjOrigin?.SetActive(false);
        mImgTitle = GetElement<UIImage>("Content/Title/Image");
        GetElement<UIButton>("Content/BtnSure")?.OnBindEventClick(_ => OnSure());
    }

    public override void SetStateData(object? data, UIBoxBase? prePanel)
    {
        base.SetStateData(data, prePanel);
        // Who opened the page before still waits for its end.
        Finish();
        SEHAudioManager.Instance.PlayAudio("Get", false, true, AudioType.Sound);
        mGetPropContextInfo = data as GetPropContextInfo;
        if (mGetPropContextInfo is not { } info) return;
        mImgTitle?.SetSprit(ObjectLoader.GetSpriteBySpriteHolder(Pictures + (info.ImgName == "Rank" ? "phbjl" : "hdjl")));
        var i = 0;
        foreach (var (id, count) in info.dictionary)
        {
            if (mObjOrigin == null || AddElement<UIImageTextDot>(mObjOrigin, $"ContextInfo{i++}") is not { } item) continue;
            item.SetActive(true);
            item.refresh(Pictures, id, count.ToString(), this);
        }
    }

    public override void OnShow()
    {
        base.OnShow();
        panelHideTimer = automaticHideTime == 0 ? null : Timer.CreateTimer(automaticHideTime, _ => Hide(), null);
        if (GameSceneManager.InRace) TimeManager.Instance.GamePause();
    }

    protected override void Update() => panelHideTimer?.Update(TimeManager.unscaledDeltaTime);

    void OnSure()
    {
        mGetPropContextInfo?.mListener?.onFinish();
        Hide();
    }

    public override void OnHide()
    {
        base.OnHide();
        Finish();
        TimeManager.Instance.GameResumeSpecial();
    }

    void Finish()
    {
        RemoveDynamicElements(true, 1);
        // The callback may open the page again.
        var info = mGetPropContextInfo;
        mGetPropContextInfo = null;
        info?.action?.Invoke(true);
    }
}
