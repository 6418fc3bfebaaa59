namespace FiveLanes.Game;

/// <summary>Tells which thing a volume belongs to.</summary>
public abstract class BaseCollider : Component
{
    protected ItemBase Item { get; private set; } = null!;

    public PropType type { get; set; }
    public int TypeData { get; private set; }

    /// <summary>The thing itself, and the text that its level gave it.</summary>
    public SceneObject goTf_PParent => Item.Object;
    public string BaseData => Item.BaseData;

    /// <summary>Called each time the thing is placed.</summary>
    public virtual void Init(ItemBase item) => (Item, type, TypeData) = (item, item.type, item.typeData);

    public virtual void SetTypeData(int typeData) => TypeData = typeData;

    // For volumes that can be switched or hit
    public virtual void SetColliderState(bool flag) { }
    public virtual void SetColliderDamage(int value) { }
    public virtual void ParentDamage(float damage) { }
    public virtual float ExplosionEnergy() => 0;

    /// <summary>The thing was touched, see <see cref="ItemBase.RecycleParent"/>.</summary>
    public virtual void RecycleParent() => Recycle();

    /// <summary>Hands the thing back.</summary>
    protected virtual void Recycle() => Item?.RecycleParent();

    /// <summary>Shows or hides the thing's plain volumes.</summary>
    protected void SetCollider(bool flag) => Item?.Object.Children[0].Find("Collider")?.SetActive(flag);
}

/// <summary>Marks the volumes of scripted cars.</summary>
public sealed class IntelligentCollider : BaseCollider;
