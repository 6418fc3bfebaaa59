namespace FiveLanes.Game;

/// <summary>A behaviour that can be switched on and off; the passes of a frame reach it only while it is on.</summary>
public abstract class LogicBase : ObjectBase
{
    public bool pIsActive { get; private set; }

    public void Active()
    {
        if (pIsActive) return;
        pIsActive = true;
        OnActive();
    }

    public void Deactive()
    {
        if (!pIsActive) return;
        pIsActive = false;
        OnDeactive();
    }

    public void OnLevelGoingUnload() => OnLogicLevelGoingUnload();
    public void OnLevelWasLoaded(int levelId) => OnLogicLevelWasLoaded(levelId);

    protected override void OnInit() => OnLogicInit();
    protected override void OnDestroy() => OnLogicDestroy();

    protected override void OnUpdate(float deltaTime)
    {
        if (pIsActive) OnLogicUpdate(deltaTime);
    }

    protected override void OnFixedUpdate(float deltaTime)
    {
        if (pIsActive) OnLogicFixedUpdate(deltaTime);
    }

    protected override void OnLateUpdate(float deltaTime)
    {
        if (pIsActive) OnLogicLateUpdate(deltaTime);
    }

    protected virtual void OnActive() { }
    protected virtual void OnDeactive() { }
    protected virtual void OnLogicInit() { }
    protected virtual void OnLogicDestroy() { }
    protected virtual void OnLogicUpdate(float deltaTime) { }
    protected virtual void OnLogicFixedUpdate(float deltaTime) { }
    protected virtual void OnLogicLateUpdate(float deltaTime) { }
    protected virtual void OnLogicLevelGoingUnload() { }
    protected virtual void OnLogicLevelWasLoaded(int levelId) { }
}
