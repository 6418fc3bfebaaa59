namespace FiveLanes.Game;

/// <summary>The runner's cameras. Its states initialise and tick it.</summary>
public sealed class CameraManager : SystemBase
{
    public static CameraManager Instance => World.Current.Single<CameraManager>();

    /// <summary>From the initialisation on.</summary>
    public CameraObject? pMainCamera { get; private set; }
}
