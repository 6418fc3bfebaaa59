namespace FiveLanes.Game;

/// <summary>
/// A thing on the road. Its object carries an <see cref="AniBase"/> too; child 0 is the model, and under it stand named
/// groups of volumes ("Collider", "ColliderHead", …) with a <see cref="BaseCollider"/> each.
/// </summary>
public abstract class ItemBase : BaseBase
{
    public PropType type;
    public int typeData;

    /// <summary>May go when the builder clears the road around the racer.</summary>
    public bool ClearOut = true;

    /// <summary>Called each time the thing is placed.</summary>
    public virtual void Init() { }

    /// <param name="useScheduled">Comes back some seconds after it was taken: the level stands whole.</param>
    public virtual void Init_Mode(bool useScheduled) => UseScheduledReset = useScheduled;

    /// <summary>Each frame: the racer's place and skill bits, and the section of the track.</summary>
    public virtual void UpdateSectionState(float deltaTime, Vector3 pos, int state, int section) { }

    /// <summary>Gives a scripted thing a path to follow.</summary>
    public virtual void SetRoadPoint(List<Vector3> roadPoint) { }
    public virtual void SetFlightState(bool flag) { }

    /// <summary>Hit by an invincible racer.</summary>
    public virtual void FlyRecycleParent() { }

    /// <summary>Touched: off the road, unless it stays or comes back.</summary>
    public virtual void RecycleParent() { }

    public void SetGroundFlag() { }
}
