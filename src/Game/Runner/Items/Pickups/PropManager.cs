namespace FiveLanes.Game;

/// <summary>A page that shows what changes in a run.</summary>
public interface IProp
{
    void PropDetailInfo(DLPropTotalInfo val);
}

/// <summary>Tells the pages of a run what has changed.</summary>
public sealed class PropManager : MonoSingleton<PropManager>
{
    readonly NotifyList<IProp> mNotifyList = new();

    public void RegisterNotify(IProp notify) => mNotifyList.AddListener(notify);
    public void UnRegisterNotify(IProp notify) => mNotifyList.RemoveListener(notify);

    /// <summary>Removals wait from here to <see cref="EndNotify"/>.</summary>
    public void BeginNotify() => mNotifyList.BeginNotify();
    public void EndNotify() => mNotifyList.EndNotify();

    public void PropDetailItem(DLPropTotalInfo val) => mNotifyList.Notify(page => page.PropDetailInfo(val));
}
