namespace FiveLanes.Game;

/// <summary>
/// Things on the road, which move and are met together. Things that are removed during a pass leave the list at its end and go
/// back to their pools.
/// </summary>
public sealed class ItemList : IItemNotify
{
    /// <summary>Things farther behind the player than this can't be seen any more.</summary>
    const float Passed = 40;

    /// <summary>Seconds that a thing takes to fly to the player.</summary>
    const float AbsorbTime = 0.6f;

    /// <summary>Distance along the road at which the player reaches things that block the road's whole width.</summary>
    const float Reach = 3;

    readonly List<XCItemBase> mItemList = [], mDelItemList = [];
    bool mIsPass;

    public IReadOnlyList<XCItemBase> All => mItemList;

    public void AddItem(XCItemBase item)
    {
        item.SetListener(this);
        if (!mItemList.Contains(item)) mItemList.Add(item);
    }

    public void RemoveItem(XCItemBase item)
    {
        if (!mItemList.Contains(item) || mDelItemList.Contains(item)) return;
        mDelItemList.Add(item);
        if (!mIsPass) Sweep();
    }

    void Sweep()
    {
        foreach (var item in mDelItemList)
        {
            mItemList.Remove(item);
            SpawnManager.Instance.DespawnItem(item.Object);
        }
        mDelItemList.Clear();
    }

    /// <summary>Calls it for all things, also for those that are added meanwhile.</summary>
    public void ForEach(Action<XCItemBase> action) => ForEach(action, static (item, action) => action(item));

    /// <param name="with">Handed on, so that what is called in every tick leaves nothing to collect.</param>
    void ForEach<T>(T with, Action<XCItemBase, T> action)
    {
        var isOuter = !mIsPass;
        mIsPass = true;
        try
        {
            for (var i = 0; i < mItemList.Count; i++)
                if (!mDelItemList.Contains(mItemList[i])) action(mItemList[i], with);
        }
        finally
        {
            if (isOuter)
            {
                mIsPass = false;
                Sweep();
            }
        }
    }

    public void Clear() => ForEach(static item => item.Recycle(true));

    /// <summary>Hands the things ahead of a place over to another list, without moving them.</summary>
    public void HandOver(float from, ItemList other, SceneObject place)
    {
        foreach (var item in mItemList.FindAll(item => item.Object.Position.Z > from))
        {
            mItemList.Remove(item);
            item.Object.SetParent(place);
            other.AddItem(item);
        }
    }

    public void Update(float deltaTime, ITraveller player) => ForEach((deltaTime, player), static (item, tick) =>
    {
        item.ItemUpdate(tick.deltaTime);
        var way = tick.player.Body.Position - item.Object.Position;
        Meet(item, way, tick.player);
        if (way.Z > Passed) item.Recycle(true);
    });

    /// <param name="way">From the thing to the player.</param>
    static void Meet(XCItemBase item, Vector3 way, ITraveller player)
    {
        var distance = way.LengthSquared();
        switch (item.pItemType)
        {
            case EItemType.Obstacle or EItemType.Monster:
                item.GetItem(way);
                break;
            case EItemType.PhyObstacle:
                break;
            case EItemType.BattleSpace or EItemType.Boss or EItemType.GasStation:
                if (Math.Abs(way.Z) < Reach) item.GetItem(distance);
                break;
            case EItemType.FinishProp or EItemType.Pathing or EItemType.Vehicle:
                if (way.Z > -Reach) item.GetItem(distance);
                break;
            default:
                if (distance > (item.pItemType == EItemType.Gift ? RoadDefine.GIFT_COLLECTION_DISTANCE : player.Pull)) break;
                item.UseAbsorbAnim(player.Body, 0, AbsorbTime);
                if (distance <= RoadDefine.ITEM_COLLECTION_DISTANCE) item.GetItem(distance);
                break;
        }
    }
}
