namespace FiveLanes.Game;

/// <summary>Small services for pages: switching objects, finding and adding components.</summary>
public static partial class Tools
{
    public const string UI_LAYER_ANAME = "UI";

    /// <summary>Layer of pages.</summary>
    public const int UILayer = 5;

    public static bool GetActive(SceneObject? go) => go.Alive() && go.ActiveInTree;
    public static bool GetActive(Component? mb) => mb.Alive() && mb.Running;

    public static void SetActiveSelf(SceneObject go, bool state) => go.SetActive(state);

    /// <param name="compatibilityMode">An object whose children are all off is switched on with them.</param>
    public static void SetActive(SceneObject? go, bool state, bool compatibilityMode = true)
    {
        if (!go.Alive()) return;
        if (state) Activate(go, compatibilityMode);
        else go.SetActive(false);
    }

    public static void Activate(SceneObject t, bool compatibilityMode = false)
    {
        t.SetActive(true);
        if (!compatibilityMode || t.Children.Any(static child => child.Active)) return;
        foreach (var child in t.Children.ToArray()) Activate(child, true);
    }

    public static void Deactivate(SceneObject t) => t.SetActive(false);

    public static T AddMissingComponent<T>(SceneObject go) where T : Component, new() => go.GetOrAdd<T>();

    public static T? FindInParents<T>(SceneObject? go) where T : class => go?.GetAbove<T>();

    public static Outline? GetEffectOutline(SceneObject? go, bool createIfNull) => go?.Get<Outline>() ?? (createIfNull ? go?.Add<Outline>() : null);

    /// <summary>The last plain shadow; outlines are shadows, too.</summary>
    public static Shadow? GetEffectShadow(SceneObject? go, bool createIfNull) =>
        go?.GetAll<Shadow>().LastOrDefault(static shadow => shadow is not Outline) ?? (createIfNull ? go?.Add<Shadow>() : null);

    /// <summary>Takes it off its parent at once; it is destroyed at the end of the tick.</summary>
    public static void Destroy(SceneObject? obj)
    {
        if (!obj.Alive()) return;
        obj.SetParent(null);
        obj.Destroy();
    }

    public static void DestroyImmediate(SceneObject? obj) => obj?.Destroy();

    /// <summary>"Type/method", for messages.</summary>
    public static string GetFuncName(object? obj, string method) =>
        obj == null ? "<null>" : method == "" ? obj.GetType().Name : $"{obj.GetType().Name}/{method}";
}
