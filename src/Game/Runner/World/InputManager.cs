namespace FiveLanes.Game;

/// <summary>Turns touches and keys into the runner's moves.</summary>
public sealed class InputManager : SystemBase
{
    public static InputManager Instance => World.Current.Single<InputManager>();
}
