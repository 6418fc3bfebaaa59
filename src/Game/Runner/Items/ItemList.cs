namespace FiveLanes.Game;

/// <summary>
/// Things on the road, which move and are met together. Things that are removed during a pass leave the list at its end and go
/// back to their pools.
/// </summary>
public sealed class ItemList : IItemNotify
{
    /// <summary>Things farther behind the player than this can't be seen any more.</summary>
    const float Passed = 40;

    /// <summary>A pickup that hangs higher over the road than this would pass between eye and player, as large as he is.</summary>
    const float Overhead = 1;

    /// <summary>Seconds that a thing takes to fly to the player.</summary>
    public const float AbsorbTime = 0.6f;

    readonly List<XCItemBase> mItemList = [], mDelItemList = [];

    /// <summary>Passes under way: one may start another.</summary>
    int mPasses;

    public IReadOnlyList<XCItemBase> All => mItemList;

    /// <summary>Its holder so far lets it go.</summary>
    public void AddItem(XCItemBase item)
    {
        var before = item.pListener;
        item.SetListener(this);
        if (before != this) before?.RemoveItem(item);
        if (!mItemList.Contains(item)) mItemList.Add(item);
    }

    /// <summary>Takes a thing from another list, without moving it.</summary>
    /// <param name="place">It goes with this; null: with the scene.</param>
    public void TakeOver(XCItemBase item, SceneObject? place = null)
    {
        item.Object.SetParent(place);
        AddItem(item);
    }

    public void RemoveItem(XCItemBase item)
    {
        if (!mItemList.Contains(item) || mDelItemList.Contains(item)) return;
        mDelItemList.Add(item);
        if (mPasses == 0) Sweep();
    }

    /// <summary>From now on removals wait for <see cref="EndUpdate"/>.</summary>
    public void BeginUpdate() => mPasses++;

    public void EndUpdate()
    {
        if (--mPasses > 0) return;
        mPasses = 0;
        Sweep();
    }

    void Sweep()
    {
        foreach (var item in mDelItemList)
        {
            mItemList.Remove(item);
            if (item.pListener == this) SpawnManager.Instance.DespawnItem(item.Object);
        }
        mDelItemList.Clear();
    }

    /// <summary>Calls it for all things, also for those that are added meanwhile.</summary>
    public void ForEach(Action<XCItemBase> action) => ForEach(action, static (item, action) => action(item));

    /// <param name="with">Handed on, so that what is called in every tick leaves nothing to collect.</param>
    public void ForEach<T>(T with, Action<XCItemBase, T> action)
    {
        BeginUpdate();
        try
        {
            for (var i = 0; i < mItemList.Count; i++)
                if (!mDelItemList.Contains(mItemList[i])) action(mItemList[i], with);
        }
        finally { EndUpdate(); }
    }

    public void Clear() => ForEach(static item => item.Recycle(true));

    /// <summary>Hands the things ahead of a place over to another list, without moving them.</summary>
    public void HandOver(float from, ItemList other, SceneObject place)
    {
        foreach (var item in mItemList.FindAll(item => item.Object.Position.Z > from)) other.TakeOver(item, place);
    }

    /// <summary>What is hidden waits.</summary>
    /// <param name="behind">Things farther behind the player than this go, and those farther <paramref name="ahead"/>.</param>
    public void Update(float deltaTime, ITraveller player, float behind = Passed, float ahead = float.MaxValue) =>
        ForEach((deltaTime, player, behind, ahead), static (item, tick) =>
        {
            if (!item.Object.Active) return;
            item.ItemUpdate(tick.deltaTime);
            var way = tick.player.Body.Position - item.Object.Position;
            Section.EatItem(way, item, tick.player);
            if (way.Z > tick.behind || -way.Z > tick.ahead || IsInTheWay(item, way.Z)) item.Recycle(true);
        });

    static bool IsInTheWay(XCItemBase item, float behind) =>
        behind > 1 && item.pItemType == EItemType.Prop && !item.isUseAbsorbing && item.Object.LocalPosition.Y > Overhead;
}
