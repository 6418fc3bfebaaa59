namespace FiveLanes.Game;

/// <summary>Stands on a volume of a thing, three levels below its root, and passes on what touches it.</summary>
public abstract class BaseCollider : Component
{
    [Own] public PropType type;
    [Own] public int TypeData;
    [Own] public string BaseData = "0";
    [Own] public int PropSection;

    /// <summary>Takes the thing off the road, by its own rules.</summary>
    public virtual void RecycleParent() { }
}
