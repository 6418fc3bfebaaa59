namespace FiveLanes.Game;

/// <summary>Would mark where the screen is touched. It does nothing, because buttons show a touch by themselves.</summary>
public sealed class InputFeedback : SystemBase
{
    public static InputFeedback Instance => World.Current.Single<InputFeedback>();
}
