namespace FiveLanes.Game;

/// <summary>Runs logics that belong to no state or actor. It isn't one of the systems made at start: whatever uses it must update it, too.</summary>
public sealed class LogicManager : SystemBase
{
    readonly List<LogicBase> mGlobalLogicList = [];

    public static LogicManager Instance => World.Current.Single<LogicManager>();

    public void AddLogic(LogicBase lb)
    {
        if (!mGlobalLogicList.Contains(lb)) mGlobalLogicList.Add(lb);
    }

    public void RemoveLogic(LogicBase lb) => mGlobalLogicList.Remove(lb);

    protected override void OnSystemUpdate(float deltaTime) => ForEach(logic => logic.Update(deltaTime));
    protected override void OnSystemLevelGoingUnload() => ForEach(static logic => logic.OnLevelGoingUnload());
    protected override void OnSystemLevelWasLoaded(int levelId) => ForEach(logic => logic.OnLevelWasLoaded(levelId));

    protected override void OnSystemDestroy()
    {
        ForEach(static logic => logic.Destroy());
        mGlobalLogicList.Clear();
    }

    // By index: a logic may add or remove others.
    void ForEach(Action<LogicBase> call)
    {
        for (var i = 0; i < mGlobalLogicList.Count; i++) call(mGlobalLogicList[i]);
    }
}
