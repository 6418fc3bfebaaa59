namespace FiveLanes.Game;

/// <summary>Finds who is on the runner's road.</summary>
public static class Traveller
{
    /// <summary>Who runs, or else the player's car, unless it waits for who runs; null when nobody is on the road.</summary>
    public static ITraveller? Current =>
        RoleService.Instance.GetRunningRole() is { } role ? role
        : CarManager.Instance.pHostPlayerCar is { } car && car.pCarObject.Alive() && car.pCarObject.ActiveInTree ? car : null;
}
