namespace FiveLanes.Game;

public static partial class EnumDataDef
{
    /// <summary>Things and events of a run that its road answers to.</summary>
    public enum MSPropName
    {
        Finish = 20115, Start = 20116, FinishBoss = 20118, GasStation = 20119,
        CalRoadStart = 20120, CalRoadStop = 20121, CalRoadRestart = 20122, CarHP = 20123,
    }
}

public interface IPropLogic
{
    /// <param name="FinishProp">A value of <see cref="EnumDataDef.MSPropName"/>.</param>
    void OnPropLogicGet(int FinishProp);
}

/// <summary>Passes on what happened on the runner's road.</summary>
public sealed class PropLogicManager : SingletonNoMono<PropLogicManager>
{
    readonly NotifyList<IPropLogic> mNotifyList = new();

    public void RegisterNotify(IPropLogic listener) => mNotifyList.AddListener(listener);
    public void UnRegisterNotify(IPropLogic listener) => mNotifyList.RemoveListener(listener);
    public void PropLogicChange(int Value) => mNotifyList.Notify(listener => listener.OnPropLogicGet(Value));
}
