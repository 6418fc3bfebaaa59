using System.Reflection;

namespace FiveLanes.Desktop.Tests;

/// <summary>Something to look at by hand and to run as a test. A new one needs nothing but its class.</summary>
public abstract class Scene
{
    // Templates name the game's components, so it must be there before the first is read.
    protected Scene() => Assembly.Load("FiveLanes.Game");

    public static IReadOnlyDictionary<string, Func<Scene>> All { get; } = typeof(Scene).Assembly.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(Scene)))
        .ToDictionary(type => type.Name, type => new Func<Scene>(() => (Scene)Activator.CreateInstance(type)!));

    public abstract void Build();

    protected static SceneObject Put(string path, Vector3 place, SceneObject? parent = null)
    {
        var copy = (World.Current.Assets.Template(path) ?? throw new FileNotFoundException(path)).Copy(parent);
        copy.LocalPosition = place;
        return copy;
    }
}
