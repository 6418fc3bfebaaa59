namespace FiveLanes.Game;

/// <summary>Once counted what happens in an endless run. It has retired, and says so to the first who still reports to it.</summary>
public sealed class EndlessTaskManager : SystemBase
{
    bool refused;

    public static EndlessTaskManager Instance => World.Current.Single<EndlessTaskManager>();

    public void SendTaskMsg(int taskType, int count) => Refuse();
    public void SaveEndlessData() => Refuse();
    public void FinishEndlessTask(int taskID) => Refuse();

    /// <summary>Once: a run reports its distance many times a second.</summary>
    void Refuse()
    {
        if (!refused) Log.Error("Don't use it!");
        refused = true;
    }
}
