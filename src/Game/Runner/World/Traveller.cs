namespace FiveLanes.Game;

/// <summary>Finds the player on the runner's road.</summary>
public static class Traveller
{
    /// <summary>The running role, or else the player's car, unless it is waiting for a role; null when nobody is on the road.</summary>
    public static ITraveller? Current =>
        RoleService.Instance.GetRunningRole() is { } role ? role
        : CarManager.Instance.pHostPlayerCar is { } car && car.pCarObject.Alive() && car.pCarObject.ActiveInTree ? car : null;
}
