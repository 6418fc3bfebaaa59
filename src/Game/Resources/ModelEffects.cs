namespace FiveLanes.Game;

/// <summary>Effects that drivers of the runner game wear in the menus.</summary>
public static class ModelEffects
{
    const string EFFECT_PATH = "Prefabs/DLEffects/{0}";

    /// <summary>The effects of a driver's row in the table.</summary>
    public static List<SceneObject> Create(SceneObject? model, int role, Vector3 at) => Create(model, MSRoleData.dataMap.GetValueOrDefault(role)?.uiEffectNode, at);

    /// <param name="nodes">Each effect with the node of the model that carries it; unknown ones are left out.</param>
    public static List<SceneObject> Create(SceneObject? model, Dictionary<string, string>? nodes, Vector3 at)
    {
        var made = new List<SceneObject>();
        foreach (var (name, node) in nodes ?? [])
            if (model?.Find(node) is { } carrier && Create(carrier, name, at) is { } effect) made.Add(effect);
        return made;
    }

    public static SceneObject? Create(SceneObject carrier, string name, Vector3 at)
    {
        var effect = World.Current.Assets.Template(string.Format(EFFECT_PATH, name))?.Copy(carrier);
        if (effect != null) (effect.LocalPosition, effect.LocalRotation, effect.LocalScale) = (at, Quaternion.Identity, Vector3.One);
        return effect;
    }
}
