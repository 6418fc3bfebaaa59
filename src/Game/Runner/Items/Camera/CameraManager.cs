namespace FiveLanes.Game;

/// <summary>The runner's cameras. Its states initialise and tick it.</summary>
public sealed class CameraManager : SystemBase
{
    readonly List<CameraObject> mObjectList = [];

    public static CameraManager Instance => World.Current.Single<CameraManager>();

    /// <summary>Null before the initialisation.</summary>
    public MainCameraObject? pMainCamera { get; private set; }

    public void AddCamera(CameraObject cam)
    {
        if (!mObjectList.Contains(cam)) mObjectList.Add(cam);
    }

    public void RemoveCamera(CameraObject cam) => mObjectList.Remove(cam);

    protected override void OnSystemInit()
    {
        if (pMainCamera != null) return;
        AddCamera(pMainCamera = new());
        foreach (var camera in mObjectList) camera.Init();
    }

    protected override void OnSystemUpdate(float deltaTime)
    {
        foreach (var camera in mObjectList) camera.Update(deltaTime);
    }

    protected override void OnSystemLateUpdate(float deltaTime)
    {
        foreach (var camera in mObjectList) camera.LateUpdate(deltaTime);
    }

    protected override void OnSystemDestroy()
    {
        foreach (var camera in mObjectList) camera.Destroy();
        mObjectList.Clear();
        pMainCamera = null;
    }
}
