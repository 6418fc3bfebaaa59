namespace FiveLanes.Game;

// Creates the parent and the camera of pages, for scenes that are put together by code.
public static partial class Tools
{
    const float RootCameraSize = 10, RootCameraOrder = 100;

    public static SceneObject CreateNewCanvas_Camera()
    {
        var root = new SceneObject("UIRoot") { Layer = UILayer };
        root.Add<Canvas>();
        return root;
    }

    /// <summary>Draws pages over what other cameras have drawn.</summary>
    public static SceneObject CreateNewCamera_Camera()
    {
        var eye = new SceneObject("UICamera") { Layer = UILayer };
        var camera = eye.Add<Camera>();
        (camera.Clear, camera.Order, camera.Mask) = (ClearWith.Depth, RootCameraOrder, 1 << UILayer);
        (camera.Orthographic, camera.OrthographicSize, camera.DrawsPages) = (true, RootCameraSize, true);
        return eye;
    }

    /// <summary>Creates nothing: each world has its pointer already.</summary>
    public static SceneObject? CreateEventSystem() => null;
}
