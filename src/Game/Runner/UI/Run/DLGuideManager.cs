namespace FiveLanes.Game;

/// <summary>How far the player has come through the runner game's lessons.</summary>
public sealed class DLGuideManager : SystemBase
{
    public static DLGuideManager Instance => World.Current.Single<DLGuideManager>();

    static Dictionary<int, int> Passes => DataCenter.Instance.PassData.PassInfo;

    /// <summary>The last answer of <see cref="IsAllFinished"/>.</summary>
    public bool mIsAllFinish;

    /// <summary>The coming run was started from the second lesson.</summary>
    public bool mIsInSectionTwo;

    /// <summary>The lesson waits for a stroke, and the role ignores all others.</summary>
    public bool IsInGestureGuide;
    public EGestureType GuideGesture;

    public bool FirstInGame() => !SectionOneFinish();
    public bool SectionOneFinish() => Passes.GetValueOrDefault(0) > 0;
    public bool SectionTwoFinish() => Passes.GetValueOrDefault(1) > 0;
    public bool IsAllFinished() => mIsAllFinish = DataCenter.Instance.PlayerData.FinishDLGuide > 0;
    public bool IsFinishJumpMenu() => DataCenter.Instance.PlayerData.FinishJumpMenu > 0;
    public bool IsShowInGameItem() => mIsAllFinish && SectionTwoFinish();
}

/// <summary>The same answers, for who asks the older service.</summary>
public sealed class MSGuideManager : SystemBase
{
    public static MSGuideManager Instance => World.Current.Single<MSGuideManager>();

    public bool FirstInGame() => DLGuideManager.Instance.FirstInGame();
    public bool IsAllFinish() => DLGuideManager.Instance.SectionTwoFinish();
    public bool IsFinishJumpMenu() => DLGuideManager.Instance.IsFinishJumpMenu();
}

/// <summary>Older still: here the first lesson was all.</summary>
public sealed class XCGuideManager : SystemBase
{
    public static XCGuideManager Instance => World.Current.Single<XCGuideManager>();

    public bool FirstInGame() => DLGuideManager.Instance.FirstInGame();
    public bool IsAllFinish() => DLGuideManager.Instance.SectionOneFinish();
    public bool IsFinishJumpMenu() => DLGuideManager.Instance.IsFinishJumpMenu();
}
