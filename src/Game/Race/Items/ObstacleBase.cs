namespace FiveLanes.Game;

/// <summary>
/// A thing to drive around or to jump over. The racers' own volumes react to it. It only stands there: what moves, flies off from a
/// shield or turns into coins is a <see cref="PropBase"/>, as all obstacles of the levels are.
/// </summary>
public class ObstacleBase : ItemBase
{
    const string ColliderName = "Collider", ColliderHead = "ColliderHead", ColliderCar = "ColliderCar";

    // Two sets of volumes, one of which is active

    readonly List<BaseCollider> HeadCollider = [];
    readonly List<SceneObject> NormalCollider = [];

    /// <summary>Finds both sets and shows the normal one. Volumes for cars belong to it if the level's number isn't 0.</summary>
    protected void InitCollider()
    {
        HeadCollider.Clear();
        NormalCollider.Clear();
        foreach (var volume in Model.Find(ColliderName)?.Children ?? [])
            if (volume.Name == ColliderHead && volume.Get<BaseCollider>() is { } head)
            {
                head.Init(this);
                volume.SetActive(false);
                HeadCollider.Add(head);
            }
            else if (volume.Name == ColliderName) AddNormal(volume, true);
        var hitsCars = int.TryParse(BaseData, out var number) && number != 0;
        foreach (var volume in Model.Find(ColliderCar)?.Children ?? [])
            if (volume.Name == ColliderCar) AddNormal(volume, hitsCars);
    }

    void AddNormal(SceneObject volume, bool shown)
    {
        volume.SetActive(shown);
        if (shown) NormalCollider.Add(volume);
    }

    /// <summary>Activates the head's volumes instead of the normal ones, or the normal ones again.</summary>
    protected void SetColliderState(bool flag) => Show(flag, !flag);

    protected void SetAllFalseColliderState(bool flag) => Show(flag, flag);

    void Show(bool heads, bool normal)
    {
        foreach (var head in HeadCollider) head.SetColliderState(heads);
        foreach (var volume in NormalCollider) volume.SetActive(normal);
    }
}

/// <summary>Marks the volume that stops a racer.</summary>
public sealed class ObstacleBaseCollider : BaseCollider
{
    /// <summary>What a hit costs.</summary>
    public int ObHitValue { get; private set; } = 1;

    public override void SetColliderState(bool flag) => Object.SetActive(flag);

    /// <param name="value">0 changes nothing.</param>
    public override void SetColliderDamage(int value) => ObHitValue = value == 0 ? ObHitValue : value;
}
