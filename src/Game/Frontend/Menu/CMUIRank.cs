namespace FiveLanes.Game;

/// <summary>The leaderboard of the endless race: its best rows, and above them the player's own.</summary>
public sealed class CMUIRank : UIElement
{
    readonly List<CMRankItem> mListRankItem = [];
    CMUIRankInfo? mCMUIRankInfo;
    Fader? mBoard;

    public override void OnCreate()
    {
        base.OnCreate();
        mCMUIRankInfo = GetElement<CMUIRankInfo>("Rank/Board/CMUIRankInfo");
        mBoard = Object.Find("Rank/Board")?.GetOrAdd<Fader>();
        if (Object.Find("Rank/Board/ScrollView/Viewport/Content/Item") is not { } sample) return;
        for (var i = 0; i < GlobalInitValue.pMaxRankItem; i++)
            if (AddElement<CMRankItem>(sample, "item" + i) is { } item) mListRankItem.Add(item);
    }

    public override void OnShow()
    {
        base.OnShow();
        mBoard?.Alpha = 1;
        RefreshUI();
        if (!RCPlayerData.Instance.pIsFirstRankEditor) DisplayRankEditorPanel();
    }

    void RefreshUI()
    {
        var rows = RCPlayerData.Instance.GetRankTop20(out var rank);
        mCMUIRankInfo?.RefreshUI(rank);
        foreach (var (i, (position, row)) in rows.Index())
        {
            mListRankItem[i].InitItem(i + 1, position, Entry.Number(row, 0));
            mListRankItem[i].Show();
        }
    }

    /// <summary>Fades in.</summary>
    public void DisplayAppear()
    {
        if (mBoard != null) StartRoutine(Appear(mBoard));

        static IEnumerator<Wait> Appear(Fader board)
        {
            for (board.Alpha = 0; board.Alpha < 0.95f; board.Alpha = float.Lerp(board.Alpha, 1, TimeManager.deltaTime)) yield return Wait.Tick;
            board.Alpha = 1;
        }
    }

    /// <summary>Name and picture of the player.</summary>
    public void DisplayRankEditorPanel() => UIBoxBase.Open<CMRankEditorPanel>(editor => editor.SetSaveAction(_ => RefreshUI()));
}

/// <summary>The player's own row.</summary>
public sealed class CMUIRankInfo : UIElement
{
    const int LastPlace = 100;

    UIImage? mImgUnRank, mImgHead, mImgTitle;
    UIText? mTxtRank, mTxtScore, mTxtName;

    public override void OnCreate()
    {
        base.OnCreate();
        mImgUnRank = GetElement<UIImage>("ImgUnRank");
        mTxtRank = GetElement<UIText>("Rank");
        mTxtScore = GetElement<UIText>("Score");
        mTxtName = GetElement<UIText>("Name");
        mImgHead = GetElement<UIImage>("Head");
        mImgTitle = GetElement<UIImage>("Title");
    }

    public void RefreshUI(int rank)
    {
        var record = RCPlayerData.Instance;
        mImgUnRank?.SetActive(rank > LastPlace);
        mTxtRank?.SetActive(rank <= LastPlace);
        mTxtRank?.SetText(rank);
        mTxtScore?.SetText(record.pBestEndlessDis);
        mTxtName?.SetText(record.pRankName);
        mImgHead?.SetSprit(ImagePathDef.RANKPAENLPATH, record.pRankHead);
        mImgTitle?.SetSprit(ImagePathDef.RANKPAENLPATH, "ph_a_0" + RCUILogic.Instance.GetRank(out _));
    }
}

/// <summary>A row of the board. The rivals change their looks each time.</summary>
public sealed class CMRankItem : UIElement
{
    /// <summary>Stands for the player, in place of a rival's number.</summary>
    const int Player = -1;

    const int Medals = 3, Heads = 5, Titles = 3;

    UIImage? mImgNO, mImgHead, mImgTitle;
    UIText? mTxtNO, mTxtName, mTxtScore;

    public override void OnCreate()
    {
        base.OnCreate();
        mTxtNO = GetElement<UIText>("TxtNO");
        mTxtName = GetElement<UIText>("Name");
        mTxtScore = GetElement<UIText>("Text");
        mImgHead = GetElement<UIImage>("Head");
        mImgNO = GetElement<UIImage>("ImgNO");
        mImgTitle = GetElement<UIImage>("Title");
    }

    /// <param name="rank">From 1; the first three get medals.</param>
    /// <param name="nameIndex">The rival's row in the table of names, -1 for the player.</param>
    public void InitItem(int rank, int nameIndex, int score)
    {
        mTxtNO?.SetText(rank);
        mTxtNO?.SetActive(rank > Medals);
        mImgNO?.SetActive(rank <= Medals);
        if (rank <= Medals) mImgNO?.SetSprit(ImagePathDef.RANKPAENLPATH, "ph_jp_0" + rank);
        mTxtScore?.SetText(score);
        if (nameIndex == Player)
        {
            var record = RCPlayerData.Instance;
            Show(record.pRankName, record.pRankHead, RCUILogic.Instance.GetRank(out _));
        }
        else if (CMRankInfoData.dataMap.TryGetValue(nameIndex, out var rival))
            Show(rival.pName, "ph_tx_0" + RandomHelper.GetRandom(1, Heads + 1), RandomHelper.GetRandom(1, Titles + 1));
        else Log.Error("名字序列错误=" + nameIndex);
    }

    void Show(string name, string head, int title)
    {
        mTxtName?.SetText(name);
        mImgHead?.SetSprit(ImagePathDef.RANKPAENLPATH, head);
        mImgTitle?.SetSprit(ImagePathDef.RANKPAENLPATH, "ph_a_0" + title);
    }
}
