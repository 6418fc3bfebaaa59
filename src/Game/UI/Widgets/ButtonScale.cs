namespace FiveLanes.Game;

/// <summary>Lets its object grow when it is pressed.</summary>
public sealed class ButtonScale : Component
{
    const float Small = 0.9f, Large = 1.1f, Time = 0.3f; // seconds

    protected override void OnCreated() =>
        EventTriggerListener.Get(Object).onDown = static go => UITweenScale.Begin(go, Time, new(Small), new(Large));
}
