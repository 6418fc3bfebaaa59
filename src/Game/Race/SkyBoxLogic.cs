namespace FiveLanes.Game;

/// <summary>The sky of a race with its fog; it goes along with the camera and stays from race to race.</summary>
public sealed class SkyBoxLogic : Component
{
    /// <summary>Null before the first race.</summary>
    public static SkyBoxLogic? Instance
    {
        get => World.Current.Find<SkyBoxLogic>() is { } sky && sky.Alive() ? sky : null;
        set => World.Current.SetSingle(value);
    }

    public void InitSkyBox() { }

    /// <summary>Shows a sky with its fog: 0 desert, 1 forest, 2 ice, 3 rain.</summary>
    public void SetSkyMap_Begin(int idSkyMap) { }

    /// <summary>Hides the sky until the next race.</summary>
    public void Release() { }
}
