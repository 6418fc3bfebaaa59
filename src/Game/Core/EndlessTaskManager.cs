namespace FiveLanes.Game;

/// <summary>Once counted what happens in an endless run. It has retired, and says so to everybody who still reports to it.</summary>
public sealed class EndlessTaskManager : SystemBase
{
    public static EndlessTaskManager Instance => World.Current.Single<EndlessTaskManager>();

    public void SendTaskMsg(int taskType, int count) => Refuse();
    public void SaveEndlessData() => Refuse();
    public void FinishEndlessTask(int taskID) => Refuse();

    static void Refuse() => Log.Error("Don't use it!");
}
