namespace FiveLanes.Game;

/// <summary>The sandbox: a figure that keeps its feet on curved ground. It has a scene of its own, see the setting "Scene".</summary>
public sealed class LocalUIInterface : Component
{
    protected override void OnStart()
    {
        foreach (var system in (SystemBase[])[InputManager.Instance, LocalPathManager.Instance, LocalCameraManager.Instance, LocalHeroManager.Instance])
            system.Init();
    }

    protected override void Update()
    {
        foreach (var system in (SystemBase[])[LocalHeroManager.Instance, InputManager.Instance, LocalPathManager.Instance, LocalCameraManager.Instance])
            system.Update(TimeManager.deltaTime);
    }

    /// <summary>A new copy of a template; null when there is none.</summary>
    internal static SceneObject? Make(string path) => World.Current.Assets.Template(path)?.Copy(active: true);
}
