namespace FiveLanes.Game;

/// <summary>A figure of the runner game.</summary>
public abstract class Entity : Component
{
    public int Id;

    public virtual void Init(int id) => Id = id;
    public virtual void Init(int id, SceneObject parent) { }
    public virtual void Execute(float deltaTime) { }
    public virtual void Exit() { }
}
