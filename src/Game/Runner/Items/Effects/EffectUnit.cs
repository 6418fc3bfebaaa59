namespace FiveLanes.Game;

/// <summary>All effects with the same id.</summary>
public sealed class EffectUnit
{
    /// <summary>Seconds that should lie between two of them.</summary>
    const float Interval = 1;

    /// <summary>Those that nobody holds any more. Each can be used again when it is over.</summary>
    readonly List<EffectItem> mFree = [];
    float mCreateTime = float.NegativeInfinity;

    /// <summary>One that is over; null: a new one is needed.</summary>
    public EffectItem? TakeFree()
    {
        // Some were destroyed together with their targets.
        mFree.RemoveAll(static effect => !effect.Alive());
        var item = mFree.Find(static effect => !effect.Object.Active);
        if (item != null) mFree.Remove(item);
        return item;
    }

    public void Free(EffectItem item)
    {
        if (!mFree.Contains(item)) mFree.Add(item);
    }

    /// <summary>Whether the last one isn't too recent, for effects that shouldn't be shown too often.</summary>
    public bool CanCreateNew() => TimeManager.realtimeSinceStartup - mCreateTime > Interval;
    public void UpdateCreateTime() => mCreateTime = TimeManager.realtimeSinceStartup;
}
