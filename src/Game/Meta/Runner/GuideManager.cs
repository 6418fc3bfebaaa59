namespace FiveLanes.Game;

/// <summary>
/// Runs the steps of the runner game's guide, one at a time. A single step comes only once. The steps of a group come again until
/// the step that closes the group has ended. The runner's states update it.
/// </summary>
public sealed class GuideManager : SystemBase
{
    GuideBase? CurGuide;

    public static GuideManager Instance => World.Current.Single<GuideManager>();

    static PlayerData Player => DataCenter.Instance.PlayerData;

    /// <summary>A new player has no open group, and gets no single steps either, which are group 0.</summary>
    public static bool IsOpen(int group) => Player.GuideGroup.GetValueOrDefault(group) == 0;

    protected override void OnSystemUpdate(float deltaTime) => CurGuide?.Update(deltaTime);

    /// <summary>Nothing happens when the step or its group is done, or the group before it isn't.</summary>
    public void StartGuide(GuideBase guide)
    {
        if (Player.FinishedGuides.Contains(guide.GuideID) || !IsOpen(guide.GroupID) || guide.GroupID >= 2 && IsOpen(guide.GroupID - 1)) return;
        CurGuide = guide;
        guide.Start();
    }

    /// <summary>The first stages end with a step on their result's page.</summary>
    public void GoOnAfter(int stage, UIButton next, UIButton close)
    {
        GuideBase? step = stage switch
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

    /// <summary>Ends the step if it is the present one.</summary>
    public void FinishGuide(GuideBase guide)
    {
        if (CurGuide != guide) return;
        CurGuide = null;
        if (guide.GroupID == 0) Player.FinishedGuides.Add(guide.GuideID);
        else if (guide.IsEndNut) Player.GuideGroup[guide.GroupID] = 1;
        if (guide.GroupID == 0 || guide.IsEndNut) DataCenter.Instance.PlayerData = Player;
        guide.Finished();
    }
}
