namespace FiveLanes.Game;

/// <summary>All pages: made once by class name, kept, and stacked in the order in which they are shown.</summary>
public sealed partial class UIManager : SystemBase
{
    public static UIManager Instance => World.Current.Single<UIManager>();

    public IReadOnlyList<UIBoxBase> pNormalList => [];
    public Canvas? pCanvase { get; private set; }
    public SceneObject? pUIPageRoot { get; private set; }
    public Camera? pUICamera { get; private set; }

    /// <summary>The page of this class, made when first asked for. The caller shows it.</summary>
    public T? CreateAndGetUIPage<T>(object? data = null, UIBoxBase? prePanel = null) where T : UIBoxBase =>
        CreateAndGetUIPage(typeof(T), data, prePanel) as T;

    public UIBoxBase? CreateAndGetUIPage(Type type, object? data = null, UIBoxBase? prePanel = null) => null;

    public UIBoxBase? CreateAndGetUIPage(string type, object? data = null, UIBoxBase? prePanel = null) => null;

    /// <summary>The page if it was made before.</summary>
    public T? GetUIPage<T>() where T : UIBoxBase => GetUIPage(typeof(T)) as T;

    public UIBoxBase? GetUIPage(Type type) => GetUIPage(type.Name);
    public UIBoxBase? GetUIPage(string type) => null;

    public bool IsShown<T>() where T : UIBoxBase => GetUIPage<T>() is { pIsShow: true };

    /// <summary>Hide it first.</summary>
    public void DeleteUI(UIBoxBase box) { }

    public void RegisterPage(UIBoxBase box) { }
    public void UnregisterPage(UIBoxBase box) { }

    /// <summary>Shows all pages through the perspective camera, or again through the flat one.</summary>
    public void SwitchOrtPerCam(bool isSwitchPerCam) { }
}
