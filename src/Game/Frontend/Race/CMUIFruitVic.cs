namespace FiveLanes.Game;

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
        ShowUI();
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
