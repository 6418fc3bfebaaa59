namespace FiveLanes.Game;

public sealed partial class PlayTween : ITakesPress, ITakesRelease, ITakesClick, ITakesHover, ITakesSelect
{
    public enum Trigger
    {
        OnPointerClick, OnPointerEnterOrExit, OnPointerEnter, OnPointerExit, OnPointerUpOrDown, OnPointerUpOrExit, OnPointerDown,
        OnPointerUp, OnToggle, OnToggleTrue, OnToggleFalse, OnSelect, OnDeselect, NoEvent, OnActive,
    }

    bool ITakesButton.IsButton => pTrigger <= Trigger.OnPointerUp;

    /// <summary>The pointer is over the object, or holds it.</summary>
    bool mIsOver, mIsPressed;
    Toggle? mListenToggle;

    void ITakesHover.OnHover(PointerEvent e) => Change(ref mIsOver, true, pTrigger is Trigger.OnPointerEnterOrExit or Trigger.OnPointerEnter);

    void ITakesHover.OnLeave(PointerEvent e) =>
        Change(ref mIsOver, false, pTrigger is Trigger.OnPointerEnterOrExit or Trigger.OnPointerExit or Trigger.OnPointerUpOrExit);

    void ITakesPress.OnPress(PointerEvent e) => Change(ref mIsPressed, true, pTrigger is Trigger.OnPointerUpOrDown or Trigger.OnPointerDown);

    void ITakesRelease.OnRelease(PointerEvent e) =>
        Change(ref mIsPressed, false, pTrigger is Trigger.OnPointerUpOrDown or Trigger.OnPointerUpOrExit or Trigger.OnPointerUp);

    void Change(ref bool flag, bool value, bool plays)
    {
        if (flag == value) return;
        if (plays) Play(value);
        flag = value;
    }

    void ITakesClick.OnClick(PointerEvent e) => PlayOn(Trigger.OnPointerClick, true);
    void ITakesSelect.OnSelect(PointerEvent e) => PlayOn(Trigger.OnSelect, true);
    void ITakesSelect.OnDeselect(PointerEvent e) => PlayOn(Trigger.OnDeselect, false);

    void PlayOn(Trigger trigger, bool forward)
    {
        if (pTrigger == trigger) Play(forward);
    }

    public void OnToggle(bool active)
    {
        PlayOn(Trigger.OnToggle, active);
        PlayOn(active ? Trigger.OnToggleTrue : Trigger.OnToggleFalse, active);
    }

    protected override void OnEnabled()
    {
        if ((mListenToggle = Object.Get<Toggle>()) != null) mListenToggle.Changed += OnToggle;
        PlayOn(Trigger.OnActive, true);
    }

    protected override void OnDisabled()
    {
        if (mListenToggle != null) mListenToggle.Changed -= OnToggle;
        mListenToggle = null;
    }
}
