namespace FiveLanes.Game;

/// <summary>Shows the result of one kind of race, step by step. It pays nothing; its close button leads to the menu.</summary>
public abstract class CMUIElementVic : UIElement
{
    /// <summary>Number of pictures that cheer up a player without a star: sb_1 and so on.</summary>
    const int CheerUps = 6;

    static readonly string[] StarSounds = [AudioNameDef.Vic_1, AudioNameDef.Vic_2, AudioNameDef.Vic_3];

    protected CMVictoryPanel mVicPanel = null!;

    /// <summary>Parent of everything that is seen.</summary>
    protected SceneObject? mObjUI;

    /// <summary>Each star fills when it is switched on.</summary>
    readonly List<SceneObject> mListObjStars = [];

    Action<bool>? mEndAction;

    /// <summary>The close button was pressed.</summary>
    public Action? OnCloseEvent { get; set; }

    public void SetVicPanel(CMVictoryPanel panel) => mVicPanel = panel;

    /// <param name="action">Called with true when everything is shown.</param>
    public void SetEndAction(Action<bool>? action) => mEndAction = action;

    /// <summary>Everything is shown.</summary>
    public virtual void OnEndAction() => mEndAction?.Invoke(true);

    public override void OnCreate()
    {
        base.OnCreate();
        mObjUI = Object.Find("UI");
    }

    protected UIButton? CloseButton(string path) => GetButton(path, () => OnCloseEvent?.Invoke());

    public override void OnShow()
    {
        base.OnShow();
        mObjUI?.SetActive(false);
        ResetInfoData();
        StartRoutine(DealyDisplay());
    }

    protected abstract void ResetInfoData();
    protected abstract IEnumerator<Wait> DealyDisplay();

    // Stars

    protected void FindStars(SceneObject? row)
    {
        foreach (var place in row?.Children ?? []) mListObjStars.Add(place.Children[0]);
    }

    protected void HideStars()
    {
        foreach (var star in mListObjStars) star.SetActive(false);
    }

    /// <param name="lit">Called after each star, with its index.</param>
    protected IEnumerator<Wait> LightStars(Action<int>? lit = null)
    {
        for (var i = 0; i < mVicPanel.pStars; i++)
        {
            mListObjStars[i].SetActive(true);
            PlaySound(StarSounds[i]);
            yield return Wait.Seconds(mListObjStars[i].Get<UITweenerFill>()!.duration);
            lit?.Invoke(i);
        }
    }

    protected static void CheerUp(UIImage? image) => image?.SetSpritWithActive(Path($"sb_{RandomHelper.GetRandom(1, CheerUps + 1)}"));

    protected static string Path(string picture) => string.Format(ImagePathDef.VICTORYPANELPATH, picture);

    /// <summary>Shows a number that runs up from 0.</summary>
    protected static void CountUp(UIText? text, int number, float time)
    {
        if (text == null) return;
        text.SetTextWithActive(0);
        UITweenNumberCounter.Begin(text.Object, time, (uint)number);
    }
}

/// <summary>Place and stars of the championship.</summary>
public sealed class CMUIRaceVic : CMUIElementVic
{
    UIImage? mImgRace, mImgAdi;
    SceneObject? mObjStarsParent;
    readonly List<UIText> mListTip = [];

    public override void OnCreate()
    {
        base.OnCreate();
        CloseButton("UI/Content/BtnClose");
        mImgRace = GetElement<UIImage>("UI/Content/Race/Image");
        mImgAdi = GetElement<UIImage>("UI/Content/ImgAdi");
        FindStars(mObjStarsParent = Object.Find("UI/Content/Stars"));
        for (var i = 1; FindElement<UIText>($"UI/Content/TipContent/Txt{i}") is { } tip; i++) mListTip.Add(tip);
    }

    protected override void ResetInfoData()
    {
        var hasStars = mVicPanel.pStars > 0;
        mImgRace?.SetActive(false);
        mObjStarsParent?.SetActive(hasStars);
        if (hasStars) mImgAdi?.SetActive(false);
        else CheerUp(mImgAdi);
        HideStars();
        foreach (var tip in mListTip) tip.SetActive(false);
    }

    protected override IEnumerator<Wait> DealyDisplay()
    {
        yield return Wait.Seconds(0.5f);
        mObjUI?.SetActive(true);
        mImgRace?.SetSpritWithActive(Path($"{SEHCharacterManager.Instance.pPlayer?.pCurRanking}"));
        PlaySound(AudioNameDef.Vic_Title);
        yield return Wait.For(LightStars(i => mListTip[i].SetTextWithActive(CMVictoryPanel.StarCoins[i])));
        OnEndAction();
    }
}

/// <summary>The fruit contest is won or lost.</summary>
public sealed class CMUIFruitVic : CMUIElementVic
{
    const float CountTime = 0.7f;

    SceneObject? mImgTitleSuccess, mImgTitleFail, mObjStarsParent;
    UIImage? mImgAdi;
    UIText? mTxtCoin;

    public override void OnCreate()
    {
        base.OnCreate();
        CloseButton("UI/CulContent/BtnClose");
        mImgTitleSuccess = Object.Find("UI/CulContent/TitleSuccess");
        mImgTitleFail = Object.Find("UI/CulContent/TitleFail");
        mImgAdi = GetElement<UIImage>("UI/CulContent/TitleFail/ImgAdi");
        mTxtCoin = GetElement<UIText>("UI/CulContent/Award/TxtCoin");
        FindStars(mObjStarsParent = Object.Find("UI/CulContent/Stars"));
    }

    protected override void ResetInfoData()
    {
        var won = mVicPanel.pIsFruitPass;
        mImgTitleSuccess?.SetActive(won);
        mImgTitleFail?.SetActive(!won);
        mObjStarsParent?.SetActive(won);
        if (!won) CheerUp(mImgAdi);
        mTxtCoin?.SetActive(false);
        HideStars();
    }

    protected override IEnumerator<Wait> DealyDisplay()
    {
        yield return Wait.Seconds(1);
        mObjUI?.SetActive(true);
        if (mVicPanel.pIsFruitPass)
        {
            PlaySound(AudioNameDef.Vic_Title);
            yield return Wait.For(LightStars());
            CountUp(mTxtCoin, mVicPanel.pCoin, CountTime);
            PlaySound(AudioNameDef.Vic_Roll, loop: true);
            yield return Wait.Seconds(CountTime);
            SEHAudioManager.Instance.StopAudio(AudioNameDef.Vic_Roll);
        }
        OnEndAction();
    }
}
