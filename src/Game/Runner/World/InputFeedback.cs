namespace FiveLanes.Game;

/// <summary>Answers what the player does in the runner game.</summary>
public sealed class InputFeedback : SystemBase
{
    public static InputFeedback Instance => World.Current.Single<InputFeedback>();
}
