namespace FiveLanes.Game;

/// <summary>A camera far from the world and the texture that it draws.</summary>
public sealed class RenderTexObj
{
    public const int ShowcaseLayer = 12;

    /// <summary>Units between two cameras.</summary>
    const float Apart = 10;

    /// <summary>Pixels for each unit of the page: smooth edges, and sharp in a large window.</summary>
    const int Sharpness = 2;

    public uint pId { get; private set; }
    public RenderTexture? pRenderTexture { get; private set; }
    public Camera? pCamera { get; private set; }

    public ClearWith pClearFlags { get => Eye.Clear; set => Eye.Clear = value; }
    public Color pCameraColor { get => Eye.Background; set => Eye.Background = value; }
    public int pCullingMask { get => Eye.Mask; set => Eye.Mask = value; }
    public bool pCameraOrthographic { get => Eye.Orthographic; set => Eye.Orthographic = value; }
    public float pCameraOrthographicSize { get => Eye.OrthographicSize; set => Eye.OrthographicSize = value; }
    public float pCameraNear { get => Eye.Near; set => Eye.Near = value; }
    public float pCameraFar { get => Eye.Far; set => Eye.Far = value; }
    public Vector3 pCameraPosition { get => Eye.Object.Position; set => Eye.Object.Position = value; }
    public Vector3 pCameraEulerAngles { get => Eye.Object.Euler; set => Eye.Object.Euler = value; }

    Camera Eye => pCamera ?? throw new InvalidOperationException($"camera {pId} has gone");

    public bool Init(int texWidth, int texHeight, uint id)
    {
        pId = id;
        pCamera = new SceneObject("RenderCamera_" + id).Add<Camera>();
        pRenderTexture = new(texWidth, texHeight, "RenderTexture_" + id) { Sharpness = Sharpness };
        pCamera.Target = pRenderTexture;
        return true;
    }

    public void SetParent(SceneObject parent)
    {
        Eye.Object.SetParent(parent, keepPlace: false);
        Eye.Object.LocalPosition = new(pId * Apart, 0, 0);
        Eye.Object.LocalRotation = Quaternion.Identity;
        Eye.Object.LocalScale = Vector3.One;
    }

    /// <summary>Sees only showcase models, on nothing.</summary>
    public void SetCameraDefaultParam()
    {
        pClearFlags = ClearWith.Color;
        pCameraColor = Color.Clear;
        pCullingMask = 1 << ShowcaseLayer;
    }

    public void Destroy()
    {
        if (pCamera.Alive()) pCamera.Object.Destroy();
        pCamera = null;
        pRenderTexture?.Release();
        pRenderTexture = null;
    }
}
