namespace FiveLanes.Game;

/// <summary>The player's car and the traffic around it. The runner's stage ticks it.</summary>
public sealed class CarManager : SystemBase
{
    public static CarManager Instance => World.Current.Single<CarManager>();

    public HostPlayerCar? pHostPlayerCar { get; private set; }

    /// <summary>The player's car for the role and vehicle in use, and the stage's traffic.</summary>
    public void CreateCar() { }
    public void ChangeObCarParam(OBCarParam obparm) { }
    public void SprintCarCreate() { }
    public void CarCrashArea(Vector3 pos, float range) { }
    public void ReleaseRes() { }
}
