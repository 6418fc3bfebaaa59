namespace FiveLanes.Game;

/// <summary>Marks where the screen is touched; so far the pages' own answers are enough.</summary>
public sealed class InputFeedback : SystemBase
{
    public static InputFeedback Instance => World.Current.Single<InputFeedback>();
}
