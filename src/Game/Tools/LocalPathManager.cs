namespace FiveLanes.Game;

/// <summary>Makes the sandbox's course.</summary>
public sealed class LocalPathManager : SystemBase
{
    const string RES_PATH = "Prefabs/MyLocal/Path2";

    public static LocalPathManager Instance => World.Current.Single<LocalPathManager>();

    public LocalPath? pLocalPaht { get; private set; }

    protected override void OnSystemInit()
    {
        pLocalPaht = LocalUIInterface.Make(RES_PATH)?.Add<LocalPath>();
        pLocalPaht?.Init();
    }
}

/// <summary>A course of several paths, of which one is switched on.</summary>
public sealed class LocalPath : Component
{
    const int Paths = 12;

    /// <summary>Of all paths.</summary>
    public List<SceneObject> StartPoints { get; private set; } = [];

    /// <summary>Null when no path is on.</summary>
    public SceneObject? FristStartPoint { get; private set; }

    public void Init()
    {
        StartPoints = [.. Enumerable.Range(1, Paths).Select(number => Object.Find($"ChildPath0{number}/StartPoint")).OfType<SceneObject>()];
        FristStartPoint = StartPoints.Find(static start => start.Parent!.Active);
    }
}
