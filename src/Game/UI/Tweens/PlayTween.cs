namespace FiveLanes.Game;

/// <summary>Plays a group of tweens on its target when something happens, and tells when the last one has ended.</summary>
public sealed partial class PlayTween : Component
{
    public enum Trigger
    {
        OnPointerClick, OnPointerEnterOrExit, OnPointerEnter, OnPointerExit, OnPointerUpOrDown, OnPointerUpOrExit, OnPointerDown,
        OnPointerUp, OnToggle, OnToggleTrue, OnToggleFalse, OnSelect, OnDeselect, NoEvent, OnActive,
    }

    public enum EnableCondition { DoNothing, EnableThenPlay }
    public enum DisableCondition { DisableAfterReverse = -1, DoNotDisable, DisableAfterForward }

    /// <summary>Null: the own object.</summary>
    public SceneObject? pTweenTarget;
    public string pTweenName = "";

    /// <summary>Only tweens of this group are played.</summary>
    public int pTweenGroup;
    public Trigger pTrigger;
    public Direction pPlayDirection = Direction.Forward;

    /// <summary>Rewinds each tween first.</summary>
    public bool pResetOnPlay;

    /// <summary>Rewinds those that have ended.</summary>
    public bool pResetIfDisabled;

    /// <summary>What happens when the target is switched off.</summary>
    public EnableCondition pIfDisabledOnPlay;

    /// <summary>Switches the target off at the end.</summary>
    public DisableCondition pDisableWhenFinished;
    public bool pIncludeChildren;

    public event Action<PlayTween>? onFinish;

    public void InvokeFinish() => onFinish?.Invoke(this);

    public void Play(bool forward) { }
    public void Stop() { }
    public bool IsPlaying() => false;
}
