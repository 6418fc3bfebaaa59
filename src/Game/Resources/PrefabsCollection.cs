namespace FiveLanes.Game;

/// <summary>Templates of a scene by the names of their objects.</summary>
public sealed class PrefabsCollection : Component
{
    /// <summary>Paths.</summary>
    public string[] itemPrefabs = [], roadprefabs = [];

    /// <summary>A new copy; null when no template has this name. One that is missing is reported.</summary>
    public SceneObject? getItemTransformByName(string name) => Copy(itemPrefabs, name, static path => Log.Error("error in  " + path));

    public SceneObject? getRoadTransformByName(string name) => Copy(roadprefabs, name, null);

    static SceneObject? Copy(string[] paths, string name, Action<string>? missing)
    {
        foreach (var path in paths)
        {
            var template = World.Current.Assets.Template(path);
            if (template == null) missing?.Invoke(path);
            else if (template.Name == name) return template.Copy();
        }
        return null;
    }
}

/// <summary>Names the template that its object stands for.</summary>
public sealed class PrefabInstance : Component
{
    /// <summary>A path.</summary>
    public string prefab = "";
}

/// <summary>Marks an object whose road pieces are worth pooling.</summary>
public sealed class AddRoadPrefabToPool : Component;
