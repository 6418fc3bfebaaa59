namespace FiveLanes.Game;

/// <summary>Stands on a volume of a thing and knows what it belongs to.</summary>
public abstract class BaseCollider : Component
{
    protected ItemBase Item { get; private set; } = null!;

    public PropType type { get; set; }

    /// <summary>Called each time the thing is placed.</summary>
    public virtual void Init(ItemBase item) => (Item, type) = (item, item.type);
}
