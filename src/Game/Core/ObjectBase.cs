namespace FiveLanes.Game;

/// <summary>The common lifecycle: callers use the plain operations, subclasses fill the hooks.</summary>
public abstract class ObjectBase
{
    public void Init() => OnInit();
    public void Destroy() => OnDestroy();
    public void Update(float deltaTime) => OnUpdate(deltaTime);
    public void FixedUpdate(float deltaTime) => OnFixedUpdate(deltaTime);
    public void LateUpdate(float deltaTime) => OnLateUpdate(deltaTime);

    protected virtual void OnInit() { }
    protected virtual void OnDestroy() { }
    protected virtual void OnUpdate(float deltaTime) { }
    protected virtual void OnFixedUpdate(float deltaTime) { }
    protected virtual void OnLateUpdate(float deltaTime) { }
}
