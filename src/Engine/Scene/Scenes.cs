namespace FiveLanes.Engine;

/// <summary>Loads scenes by name from Scenes/. The old one stays until the new one may come in.</summary>
public sealed class Scenes(World world)
{
    SceneLoad? coming;

    /// <summary>Name of the present scene.</summary>
    public string Active { get; private set; } = "";

    /// <summary>Starts to load; the scene comes in at the next tick, or once <see cref="SceneLoad.MayEnter"/> is set.</summary>
    public SceneLoad Load(string name) => coming = new(name);

    internal void Update()
    {
        if (coming is not { } load) return;
        load.Progress = 0.9f;
        if (!load.MayEnter) return;
        coming = null;
        Enter(load.Name);
        load.Progress = 1;
    }

    /// <summary>Ends what doesn't survive and brings in the new scene's objects.</summary>
    public void Enter(string name)
    {
        foreach (var root in world.Roots.ToArray())
            if (!root.SurvivesLoads) root.Destroy();
        Active = name;
        if (world.Assets.Scene("Scenes/" + name) is not { } scene) { Log.Error($"no scene \"{name}\""); return; }
        foreach (var child in scene.Children) child.Copy();
    }
}

/// <summary>A scene on its way: 0.9 when all is read, 1 when it is in.</summary>
public sealed class SceneLoad(string name)
{
    public string Name { get; } = name;
    public float Progress { get; internal set; }
    public bool Done => Progress >= 1;

    /// <summary>Off holds the finished scene back.</summary>
    public bool MayEnter { get; set; } = true;
}
