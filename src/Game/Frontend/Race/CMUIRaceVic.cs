namespace FiveLanes.Game;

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
        ShowUI();
        if (SEHCharacterManager.Instance.pPlayer is { } player) mImgRace?.SetSpritWithActive(Path($"{player.pCurRanking}"));
        PlaySound(AudioNameDef.Vic_Title);
        yield return Wait.For(LightStars(i => mListTip[i].SetTextWithActive(CMVictoryPanel.StarCoins[i])));
        OnEndAction();
    }
}
