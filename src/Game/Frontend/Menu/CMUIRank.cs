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
