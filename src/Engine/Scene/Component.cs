namespace FiveLanes.Engine;

/// <summary>
/// A behaviour or a property of a <see cref="SceneObject"/>. Hooks run in this order: created, enabled, start (before the
/// first step or update), then the passes of every tick, disabled, destroyed. On an inactive object none runs until its
/// first activation. Created and enabled run inside the call that adds or activates.
/// </summary>
public abstract class Component
{
    bool enabled = true;

    /// <summary>The object that carries this component.</summary>
    public SceneObject Object { get; internal set; } = null!;

    /// <summary>Own flag; off means no passes, no pointer and no overlap events.</summary>
    [Template]
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value) return;
            enabled = value;
            if (Object is { ActiveInTree: true }) Hooks.Refresh(this);
        }
    }

    /// <summary>Enabled, and on an object that is active in the tree.</summary>
    public bool Running { get; internal set; }

    internal bool IsCreated, IsStarted;
    internal readonly HookSet Overrides;

    protected Component() => Overrides = HookSets.Of(GetType());

    protected internal virtual void OnCreated() { }
    protected internal virtual void OnEnabled() { }
    /// <summary>Once, before the first step or update, and before it is seen.</summary>
    protected internal virtual void OnStart() { }
    /// <summary>Each physics step, 50 a second of game time; the frame delta reads 0.02 inside.</summary>
    protected internal virtual void FixedUpdate() { }
    protected internal virtual void Update() { }
    protected internal virtual void LateUpdate() { }
    /// <summary>After all game code of the tick: clips, particles and what else only shows.</summary>
    protected internal virtual void Animate() { }
    protected internal virtual void OnDisabled() { }
    protected internal virtual void OnDestroyed() { }

    /// <summary>A volume of this very object, not of a child, began to overlap another. One of the two is a trigger.</summary>
    protected internal virtual void OnOverlapEnter(Volume own, Volume other) { }
    protected internal virtual void OnOverlapStay(Volume own, Volume other) { }
    /// <summary>Also when the other was switched off, pooled or destroyed. A component that is off itself isn't told.</summary>
    protected internal virtual void OnOverlapLeave(Volume own, Volume other) { }

    /// <summary>Runs the first part at once; ends when the object is deactivated or destroyed.</summary>
    public Routine StartRoutine(IEnumerator<Wait> steps) => Object.World.Routines.Start(this, steps);

    /// <summary>Does something so many game seconds later, unless the object is deactivated or destroyed before.</summary>
    public void After(float seconds, Action act)
    {
        StartRoutine(Later());

        IEnumerator<Wait> Later()
        {
            yield return Wait.Seconds(seconds);
            act();
        }
    }

    public void StopRoutines() => Object.World.Routines.StopAll(Object, this);

    /// <summary>Takes this component off its object; from now on it counts as nothing.</summary>
    public void Destroy() => Object.Remove(this);

    internal bool IsDestroyed;

    /// <summary>What copies of a template get, see <see cref="Copier"/>.</summary>
    internal object?[]? Values;
}
