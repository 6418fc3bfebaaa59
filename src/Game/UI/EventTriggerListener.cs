namespace FiveLanes.Game;

/// <summary>Lets callbacks listen to the pointer on any object. Each gets the object itself.</summary>
public sealed class EventTriggerListener : Component, ITakesPress, ITakesRelease, ITakesClick, ITakesHover, ITakesSelect
{
    [Own] public Action<SceneObject>? onClick, onDown, onEnter, onExit, onUp, onSelect, onUpdateSelect;
    bool selected;

    public static EventTriggerListener Get(SceneObject go) => go.GetOrAdd<EventTriggerListener>();

    public void OnClick(PointerEvent e) => onClick?.Invoke(Object);
    public void OnPress(PointerEvent e) => onDown?.Invoke(Object);
    public void OnRelease(PointerEvent e) => onUp?.Invoke(Object);
    public void OnHover(PointerEvent e) => onEnter?.Invoke(Object);
    public void OnLeave(PointerEvent e) => onExit?.Invoke(Object);

    public void OnSelect(PointerEvent e)
    {
        selected = true;
        onSelect?.Invoke(Object);
    }

    public void OnDeselect(PointerEvent e) => selected = false;

    protected override void Update()
    {
        if (selected) onUpdateSelect?.Invoke(Object);
    }
}
