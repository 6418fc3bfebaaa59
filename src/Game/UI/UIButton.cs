namespace FiveLanes.Game;

/// <summary>A picture that can be pressed. It shrinks while held and sounds when a click is bound.</summary>
public class UIButton : UIImage, ITakesPress, ITakesRelease, ITakesClick, ITakesHover
{
    public enum EAudio_UIBtn { None, Button, Button2 }

    Action<SceneObject>? onClick, onDown, onUp;

    public EAudio_UIBtn pDefaultAudio { get; set; } = EAudio_UIBtn.Button;

    /// <summary>Whether a press scales it.</summary>
    public bool NeedAnimate { get; set; } = true;

    /// <summary>One callback each, with the button's object; the last one bound counts, null unbinds.</summary>
    public virtual void OnBindEventClick(Action<SceneObject>? vd) => onClick = vd;
    public virtual void OnBindEventDown(Action<SceneObject>? vd) => onDown = vd;
    public virtual void OnBindEventUp(Action<SceneObject>? vd) => onUp = vd;

    public virtual void OnButtonDown() { }
    public virtual void OnButtonUp() { }
    public virtual void OnExit() { }

    public override bool OnInit()
    {
        OnButtonUp();
        return true;
    }

    void ITakesPress.OnPress(PointerEvent e)
    {
        onDown?.Invoke(Object);
        OnButtonDown();
    }

    void ITakesRelease.OnRelease(PointerEvent e)
    {
        onUp?.Invoke(Object);
        OnButtonUp();
    }

    void ITakesClick.OnClick(PointerEvent e) => onClick?.Invoke(Object);
    void ITakesHover.OnHover(PointerEvent e) { }
    void ITakesHover.OnLeave(PointerEvent e) => OnExit();
}
