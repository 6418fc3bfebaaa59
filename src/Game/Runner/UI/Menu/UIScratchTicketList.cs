namespace FiveLanes.Game;

public interface IScratchNotify
{
    void OnScratched(UIScratchTicketList list, UIScratchTicket ticket);

    /// <summary>The whole row is scratched; called before the call for its last ticket.</summary>
    void OnScratchOut(UIScratchTicketList list);
}

/// <summary>A row of tickets that are scratched one after the other. "Begin" and "End" only mark its ends.</summary>
public sealed class UIScratchTicketList : UIElement
{
    readonly List<UIScratchTicket> mTicketList = [];
    IScratchNotify? mListener;

    public SceneObject? pBeginNode { get; private set; }
    public SceneObject? pEndNode { get; private set; }
    public int Count => mTicketList.Count;
    public UIScratchTicket this[int index] => mTicketList[index];

    public override void OnCreate()
    {
        base.OnCreate();
        pBeginNode = Object.Find("Begin");
        pEndNode = Object.Find("End");
        foreach (var child in Object.Children)
            if (child != pBeginNode && child != pEndNode && GetElement<UIScratchTicket>(child.Name) is { } ticket) mTicketList.Add(ticket);
        for (var i = 0; i < Count; i++)
        {
            mTicketList[i].AddOperatorOnFinish(i + 1 < Count ? mTicketList[i + 1].PlayTweener : NotifyScratchOut);
            mTicketList[i].AddOperatorOnFinish(NotifyOnScratched);
        }
    }

    // For tweens that end
    public void NotifyScratchOut(UITweenerBase? tween) => mListener?.OnScratchOut(this);

    /// <param name="tween">That of the ticket's cover.</param>
    public void NotifyOnScratched(UITweenerBase tween)
    {
        if (mTicketList.Find(ticket => ticket.Object == tween.Object.Parent) is { } scratched) mListener?.OnScratched(this, scratched);
    }

    public int GetTicketIndex(UIScratchTicket ticket) => mTicketList.IndexOf(ticket);
    public void SetListener(IScratchNotify? listener) => mListener = listener;

    // A shorter list leaves the last tickets as they are.
    public void SetupTargetAward(List<string> paths) => Each(paths, (ticket, path) => ticket.SetTargetAward(path));
    public void SetupSprite(List<string> paths) => Each(paths, (ticket, path) => ticket.Setup(path));

    void Each(List<string> paths, Action<UIScratchTicket, string> set)
    {
        foreach (var (ticket, path) in mTicketList.Zip(paths)) set(ticket, path);
    }

    public void Play() => mTicketList.FirstOrDefault()?.Play();
    public void Reset() => mTicketList.ForEach(ticket => ticket.Reset());
    public void AllLight() => mTicketList.ForEach(ticket => ticket.Light());
    public void AllScratchout() => mTicketList.ForEach(ticket => ticket.Scratchout());
}
