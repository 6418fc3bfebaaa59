namespace FiveLanes.Game;

/// <summary>The details of the chosen race: its difficulties, or the leaderboard of the endless race; and the start button.</summary>
public sealed class CMUILevelInfo : UIElement
{
    UIButton? mBtnEditor;
    CMUISelectInfo? mCMUISelectInfo;
    CMUIRank? mCMUIRank;

    /// <summary>The level shown, 0 before the first.</summary>
    int mId;

    /// <summary>Called with level and difficulty.</summary>
    public Action<int, int>? OnStartEvent { get; set; }

    public override void OnCreate()
    {
        base.OnCreate();
        GetButton("CMUISelectInfo/BtnStartNormal", () => OnStartEvent?.Invoke(mId, mCMUISelectInfo?.pSelectId ?? 0));
        GetButton("CMUIRank/BtnStartRank", () => OnStartEvent?.Invoke(RCPlayerData.EndlessEntry, 0));
        mBtnEditor = GetButton("BtnEditor", () => mCMUIRank?.DisplayRankEditorPanel());
        mCMUISelectInfo = GetElement<CMUISelectInfo>("CMUISelectInfo");
        mCMUIRank = GetElement<CMUIRank>("CMUIRank");
    }

    /// <param name="isHandMode">The player has chosen it: if the level has changed, its parts appear one after the other.</param>
    public void RefreshUI(int id, bool isHandMode)
    {
        if (id == mId && isHandMode) return;
        mId = id;
        mBtnEditor?.SetActive(id == RCPlayerData.EndlessEntry);
        if (id == RCPlayerData.EndlessEntry)
        {
            mCMUISelectInfo?.Hide();
            mCMUIRank?.Show();
            if (isHandMode) mCMUIRank?.DisplayAppear();
        }
        else
        {
            mCMUIRank?.Hide();
            mCMUISelectInfo?.Show();
            mCMUISelectInfo?.RefreshUI(id, isHandMode);
        }
    }

    /// <summary>Opens the difficulty of a new rank.</summary>
    public Routine? DisplayDegreeEft(int degree) => mCMUISelectInfo is { } info ? StartRoutine(info.DisplayDegreeEft(degree)) : null;
}
