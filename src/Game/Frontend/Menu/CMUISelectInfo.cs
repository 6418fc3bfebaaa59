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
            mImgTip?.SetSpritWithActive(ImagePathDef.LEVELPANELPATH, (mType == RCPlayerData.ChampionshipEntry ? "xg_bj_gjtj_0" : "xg_bj_sgtj_0") + (id + 1));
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
