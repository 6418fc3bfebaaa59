namespace FiveLanes.Game;

public sealed class MainCameraObject : CameraObject
{
    const string RES_PATH = "Prefabs/Camera/Main Camera/Main Camera";

    // Layers of the road and of what stands beside it.
    const int NearLayer = 23, FarLayer = 24;

    /// <summary>The camera stays off until a logic needs it.</summary>
    protected override void OnInit()
    {
        if (World.Current.Assets.Template(RES_PATH)?.Copy() is not { } camera) return;
        camera.SurvivesLoads = true;
        pCamera = camera.Get<Camera>()!;
        pCamera.Enabled = false;
        pCamera.CullDistances[NearLayer] = RoadDefine.MAX_NEAR_VISIBLE_DISTANCE;
        pCamera.CullDistances[FarLayer] = RoadDefine.MAX_FAR_VISIBLE_DISTANCE;
    }

    public T? GetCameraLogic<T>() where T : CameraLogic => pCameraLogic as T;
}
