namespace FiveLanes.Game;

/// <summary>Looks after things on the runner's road that belong to no section.</summary>
public abstract class ItemManager : SystemBase
{
    protected ItemList mItemList { get; } = new();

    /// <summary>Takes a thing over from its section.</summary>
    public void RegisterItem(XCItemBase ib)
    {
        mItemList.TakeOver(ib);
        SystemManager.Instance.AddSystemBase(this);
    }

    /// <summary>Gives it back to its pool.</summary>
    public void UnregisterItem(XCItemBase ib) => mItemList.RemoveItem(ib);

    /// <summary>Removals wait from here to <see cref="EndUpdate"/>.</summary>
    public void BeginUpdate() => mItemList.BeginUpdate();
    public void EndUpdate() => mItemList.EndUpdate();

    /// <summary>Hides all; those already struck go for good.</summary>
    public void HideMonster() => mItemList.ForEach(static item => item.Hide());
    public void ShowMonster() => mItemList.ForEach(static item => item.Show());

    public void Release() => mItemList.Clear();
    protected override void OnSystemLevelGoingUnload() => Release();
}
