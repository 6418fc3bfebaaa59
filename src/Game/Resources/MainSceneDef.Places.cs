namespace FiveLanes.Game;

// Camera and shadows of the menu's scene, for each driver: place, and turn in degrees.
public sealed partial class MainSceneDef
{
    /// <summary>Places of the camera for a close look at a driver.</summary>
    public readonly Vector3[] pCamRole = Each(new(-0.32f, 1.95f, -3.95f)), pCamRota = Each(new(5.026742f, 5.106647f, 0.7140359f));

    public readonly Vector3[] pShadowObjPos = Each(new(0.21f, 0.1f, 0.27f)), pShadowObjRota = Each(new(0, -156.12f, 0));

    static Vector3[] Each(Vector3 value) => [value, value, value, value, value];
}
