namespace FiveLanes.Game;

/// <summary>
/// A part of the game that <see cref="SystemManager"/> or another owner drives. Those of which there is one offer it as
/// <c>Instance => World.Current.Single&lt;…&gt;()</c>: made when first asked for, initialised later by the owner.
/// </summary>
public abstract class SystemBase : ObjectBase
{
    public void OnLevelGoingUnload() => OnSystemLevelGoingUnload();
    public void OnLevelWasLoaded(int levelId) => OnSystemLevelWasLoaded(levelId);
    public void OnApplicationFocus(bool focus) => OnSystemApplicationFocus(focus);

    protected override void OnInit() => OnSystemInit();
    protected override void OnDestroy() => OnSystemDestroy();
    protected override void OnUpdate(float deltaTime) => OnSystemUpdate(deltaTime);
    protected override void OnFixedUpdate(float deltaTime) => OnSystemFixedUpdate(deltaTime);
    protected override void OnLateUpdate(float deltaTime) => OnSystemLateUpdate(deltaTime);

    /// <summary>At the start of the game the record of the races isn't loaded yet: systems read and change it from their first update on.</summary>
    protected virtual void OnSystemInit() { }
    protected virtual void OnSystemDestroy() { }
    protected virtual void OnSystemUpdate(float deltaTime) { }
    protected virtual void OnSystemFixedUpdate(float deltaTime) { }
    protected virtual void OnSystemLateUpdate(float deltaTime) { }

    /// <summary>The present scene is about to go; its objects still live.</summary>
    protected virtual void OnSystemLevelGoingUnload() { }

    /// <param name="levelId">How many scenes are loaded: always 1.</param>
    protected virtual void OnSystemLevelWasLoaded(int levelId) { }
    protected virtual void OnSystemApplicationFocus(bool focus) { }
}
