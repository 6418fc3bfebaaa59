namespace FiveLanes.Game;

/// <summary>How a thing on the road looks and moves. This one does nothing but fade.</summary>
public class AniBase : Component
{
    public bool UseBlinking;
    public MeshView? BlinkingRenderer;

    /// <summary>Each time the thing is placed.</summary>
    public virtual void Init() { }

    /// <summary>The level's number for this thing: a speed or a row of a table.</summary>
    public virtual void ResetBaseData(int baseData) { }

    /// <summary>Once, when the racer comes near.</summary>
    public virtual void StartAni() { }

    public virtual void SetRoadPoint(List<Vector3> roadPoint) { }
    public virtual void SetFlightState(bool flag) { }

    /// <summary>Each frame from then on, for things with <see cref="BaseBase.UseStepTime"/>.</summary>
    public virtual void UpdateBehaviour(float deltaTime, Vector3 pos, int state, int section) { }

    /// <summary>Hit by an invincible racer: flies off.</summary>
    public virtual void FlyRecycleParent() { }

    /// <summary>A rival drives through it: half gone, so that the player sees him.</summary>
    public void InTriggerRenderer() { }
    public void OutTriggerRenderer() { }
}
