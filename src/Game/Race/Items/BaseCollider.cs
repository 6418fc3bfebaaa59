namespace FiveLanes.Game;

/// <summary>Stands on a volume of a thing, three levels below its root.</summary>
public abstract class BaseCollider : Component
{
    ItemBase? item;

    protected ItemBase Item => item ??= Object.Parent!.Parent!.Parent!.Get<ItemBase>()!;

    public PropType type => Item.type;
}
