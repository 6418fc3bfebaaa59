namespace FiveLanes.Game;

/// <summary>Whom the runner's road, sky and camera follow.</summary>
public static class Traveller
{
    /// <summary>Who runs, or else the player's car; null when nobody is on the road.</summary>
    public static SceneObject? Current
    {
        get
        {
            var place = RoleService.Instance.GetRunningRole() is { } role && role.Alive() ? role.Object : CarManager.Instance.pHostPlayerCar?.pCarObject;
            return place.Alive() ? place : null;
        }
    }
}
