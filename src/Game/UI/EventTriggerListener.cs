namespace FiveLanes.Game;

/// <summary>Hands the pointer's doings on any object to callbacks, each with the object itself.</summary>
public sealed class EventTriggerListener : Component, ITakesPress, ITakesRelease, ITakesClick, ITakesHover
{
    [Own] public Action<SceneObject>? onClick, onDown, onEnter, onExit, onUp;

    public static EventTriggerListener Get(SceneObject go) => go.GetOrAdd<EventTriggerListener>();

    public void OnClick(PointerEvent e) => onClick?.Invoke(Object);
    public void OnPress(PointerEvent e) => onDown?.Invoke(Object);
    public void OnRelease(PointerEvent e) => onUp?.Invoke(Object);
    public void OnHover(PointerEvent e) => onEnter?.Invoke(Object);
    public void OnLeave(PointerEvent e) => onExit?.Invoke(Object);
}
