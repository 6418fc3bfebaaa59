namespace FiveLanes.Game;

/// <summary>A difficulty. While it is locked, its cover takes the click.</summary>
public sealed class CMSelectItem : UIElement
{
    UIImage? mImgBg, mImgTip, mImgInfo, mImgMaskInfo;
    SceneObject? mImgMask, mObjEffect;
    UITweenRotation? mUITween;
    UITweenScale? mUIAppear;
    int mType, mId;
    Action<bool>? mActionOpen;

    public Action<int>? OnItemSelect { get; set; }

    /// <summary>It is the chosen one.</summary>
    public bool pIsSelect { get; set; }

    /// <summary>The burst of light in which it appears.</summary>
    public SceneObject? pObjAppearEffect { get; private set; }

    /// <param name="action">Called once, with true, when the lock has burst.</param>
    public void SetActionOpen(Action<bool>? action) => mActionOpen = action;

    public override void OnCreate()
    {
        base.OnCreate();
        mImgBg = GetElement<UIImage>("");
        mImgTip = GetElement<UIImage>("ImgTip");
        mImgInfo = GetElement<UIImage>("ImgInfo");
        mImgMask = Object.Find("Mask");
        mImgMaskInfo = GetElement<UIImage>("Mask/MaskInfo");
        mObjEffect = Object.Find("EUI_LvlP_01");
        pObjAppearEffect = Object.Find("EUI_LvlP_03 1");
        mUITween = Object.Get<UITweenRotation>();
        mUIAppear = Object.Get<UITweenScale>();
        GetCover("BtnSelect", () => OnItemSelect?.Invoke(mId));
        GetButton("Mask", () => StartRoutine(Rattle()));
    }

    /// <param name="type">The level.</param>
    /// <param name="id">The difficulty, from 0.</param>
    public void InitItem(int type, int id)
    {
        StopRoutines();
        (mType, mId) = (type, id);
        mObjEffect?.SetActive(false);
        pObjAppearEffect?.SetActive(false);
        StandStill();
        var (card, info) = (type == RCPlayerData.ChampionshipEntry ? "xg_an_02" : "xg_an_03", CMLevelData.dataMap[type].pImgSelect + (id + 1));
        mImgBg?.SetSprit(ImagePathDef.LEVELPANELPATH, card);
        mImgTip?.SetSprit(ImagePathDef.LEVELPANELPATH, card + "_y");
        mImgInfo?.SetSprit(ImagePathDef.LEVELPANELPATH, info);
        mImgMaskInfo?.SetSprit(ImagePathDef.LEVELPANELPATH, info + "_x");
    }

    void StandStill()
    {
        mUITween?.Enabled = false;
        mUIAppear?.Enabled = false;
        Object.LocalRotation = Quaternion.Identity;
        Object.LocalScale = Vector3.One;
    }

    public void RefrehsUI()
    {
        mImgTip?.SetActive(pIsSelect);
        Lock(mId >= RCPlayerData.Instance.GetUniqueLevelRank(mType));
    }

    /// <summary>Shakes the lock: the difficulty stays locked.</summary>
    IEnumerator<Wait> Rattle()
    {
        PlayTweener(mUITween);
        yield return Wait.Seconds(0.4f);
        StandStill();
    }

    void Lock(bool isLocked)
    {
        mImgMask?.SetActive(isLocked);
        mImgInfo?.SetActive(!isLocked);
    }

    /// <summary>Springs up in a burst of light.</summary>
    public void DisplayAppear()
    {
        PlayTweener(mUIAppear);
        After(0.8f, () => pObjAppearEffect?.SetActive(false));
    }

    /// <summary>The lock shakes, bursts and is gone.</summary>
    public IEnumerator<Wait> DisplayDegreeEft()
    {
        Lock(true);
        yield return Wait.Seconds(0.9f);
        PlayTweener(mUITween);
        yield return Wait.Seconds(1.5f);
        StandStill();
        mObjEffect?.SetActive(true);
        yield return Wait.Seconds(0.2f);
        Lock(false);
        yield return Wait.Seconds(0.5f);
        mObjEffect?.SetActive(false);
        CallOnce(ref mActionOpen);
    }
}
