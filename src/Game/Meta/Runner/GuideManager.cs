namespace FiveLanes.Game;

/// <summary>
/// Starts and ends the steps of the runner game's guide. A single step comes only once. The steps of a group come again until
/// the step that closes the group has ended. Only players from older saves see it: the lessons of <see cref="DLGuidePanel"/> are
/// those of new ones. The runner's states update it.
/// </summary>
public sealed class GuideManager : SystemBase
{
    /// <summary>The step that was started last; it may have ended.</summary>
    public IGuide? CurGuide { get; private set; }

    /// <summary>All steps that have started and not ended, by number.</summary>
    public Dictionary<int, IGuide> GuideDic { get; } = [];

    public static GuideManager Instance => World.Current.Single<GuideManager>();

    static PlayerData Player => DataCenter.Instance.PlayerData;

    /// <summary>A new player has no open group, and gets no single steps either, which are group 0.</summary>
    public static bool IsOpen(int group) => Player.GuideGroup.GetValueOrDefault(group) == 0;

    protected override void OnSystemUpdate(float deltaTime)
    {
        foreach (var guide in GuideDic.Values.ToArray()) guide.Update(deltaTime);
    }

    /// <summary>Nothing happens when the step or its group is done, or the group before it isn't. A step begins anew when it is started again.</summary>
    public void StartGuide(IGuide guide)
    {
        if (Player.FinishedGuides.Contains(guide.GuideID) || !IsOpen(guide.GroupID) || guide.GroupID >= 2 && IsOpen(guide.GroupID - 1)) return;
        CurGuide = GuideDic[guide.GuideID] = guide;
        guide.Start();
    }

    /// <summary>The first stages end with a step on their result's page.</summary>
    public void GoOnAfter(int stage, UIButton next, UIButton close)
    {
        IGuide? step = stage switch
        {
            1 => new GuidStep6NextPass(next),
            2 => new GuidStep9CloseSeconPass(close),
            3 => new GuidStep13CloseThirdPass(close),
            4 => new GuidStep17Close4thPass(close),
            5 => new GuidStep20Close5thPass(close),
            _ => null,
        };
        if (step != null) StartGuide(step);
    }

    /// <summary>Ends a step, if it has started.</summary>
    public void FinishGuide(int guideID)
    {
        if (!GuideDic.Remove(guideID, out var guide)) return;
        if (guide.GroupID == 0) FinishSingleGuide(guideID);
        else if (guide.IsEndNut) FinishGuideGroup(guide.GroupID);
        guide.Finished();
    }

    /// <summary>Notes a step as done, for good.</summary>
    public void FinishSingleGuide(int GuideID)
    {
        Player.FinishedGuides.Add(GuideID);
        SaveStep();
    }

    /// <summary>Notes a group as done, for good.</summary>
    public void FinishGuideGroup(int GroupID)
    {
        Player.GuideGroup[GroupID] = 1;
        SaveStep();
    }

    public void SaveStep() => DataCenter.Instance.PlayerData = Player;
}
