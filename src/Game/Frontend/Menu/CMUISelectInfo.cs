namespace FiveLanes.Game;

/// <summary>The five difficulties of a race; each rank of the player opens one more.</summary>
public sealed class CMUISelectInfo : UIElement
{
    readonly List<CMSelectItem> mListSelectItem = [];
    UIImage? mImgLine, mImgTip;
    int mType;

    /// <summary>The chosen difficulty, from 0.</summary>
    public int pSelectId { get; private set; }

    int Highest => RCPlayerData.Instance.GetUniqueLevelRank(mType) - 1;

    public override void OnCreate()
    {
        base.OnCreate();
        mImgLine = GetElement<UIImage>("Line");
        mImgTip = GetElement<UIImage>("ImgTip");
        if (Object.Find("SelectItem") is not { } sample) return;
        for (var i = 0; i < GlobalInitValue.pLevelRankNeedExp.Count; i++)
        {
            if (AddElement<CMSelectItem>(sample, $"ScrollView/Viewport/Content/{i}/Item{i}") is not { } item) continue;
            item.OnItemSelect = OnItemSelect;
            item.Show();
            mListSelectItem.Add(item);
        }
    }

    /// <param name="type">The level.</param>
    /// <param name="isHandMode">The difficulties appear one after the other.</param>
    public void RefreshUI(int type, bool isHandMode)
    {
        StopRoutines();
        mType = type;
        mImgLine?.SetSpritWithActive(ImagePathDef.LEVELPANELPATH, CMLevelData.dataMap[type].pImgDetail);
        foreach (var (id, item) in mListSelectItem.Index())
        {
            item.InitItem(type, id);
            item.pIsShow = !isHandMode;
        }
        OnItemSelect(Highest);
        if (isHandMode) StartRoutine(DisplayAppear());
    }

    void OnItemSelect(int id)
    {
        pSelectId = id;
        foreach (var (i, item) in mListSelectItem.Index())
        {
            item.pIsSelect = i == id;
            item.RefrehsUI();
        }
        // Tells how the next difficulty is opened.
        if (id == Highest && id < mListSelectItem.Count - 1)
            mImgTip?.SetSpritWithActive(ImagePathDef.LEVELPANELPATH, (mType == 1 ? "xg_bj_gjtj_0" : "xg_bj_sgtj_0") + (id + 1));
        else mImgTip?.SetActive(false);
    }

    IEnumerator<Wait> DisplayAppear()
    {
        yield return Wait.EndOfTick;
        foreach (var item in mListSelectItem)
        {
            item.pObjAppearEffect?.SetActive(true); // seen with the item
            yield return Wait.Seconds(0.4f);
            item.Show();
            item.DisplayAppear();
        }
    }

    /// <summary>Opens the difficulty of a new rank, which is then the chosen one.</summary>
    public IEnumerator<Wait> DisplayDegreeEft(int degree)
    {
        var item = mListSelectItem[degree - 1];
        item.SetActionOpen(_ => OnItemSelect(Highest));
        return item.DisplayDegreeEft();
    }
}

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
        GetButton("BtnSelect", () => OnItemSelect?.Invoke(mId));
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
        var (card, info) = (type == 1 ? "xg_an_02" : "xg_an_03", CMLevelData.dataMap[type].pImgSelect + (id + 1));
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
        StartRoutine(Burst());

        IEnumerator<Wait> Burst()
        {
            yield return Wait.Seconds(0.8f);
            pObjAppearEffect?.SetActive(false);
        }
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
