namespace FiveLanes.Game;

/// <summary>The sky over a section beside the road. The light stays as it is.</summary>
public sealed class SkyBoxSubLogic : Component
{
    const int SubSky = 4;

    SceneObject? curSkyObj;

    public static SkyBoxSubLogic? Instance
    {
        get => World.Current.Find<SkyBoxSubLogic>();
        set => World.Current.SetSingle(value);
    }

    public void InitSkyBox()
    {
        SkyClean();
        Object.SetActive(true);
        Object.Position = default;
        CfgCollectorManager.Instance.InitSkyMapData();
        curSkyObj = CfgCollectorManager.Instance.pSkyMapData![SubSky]?.Copy(Object);
    }

    public void SkyClean() => curSkyObj?.Destroy();

    public void CleanSkyBox() => Object.SetActive(false);
}
