namespace FiveLanes.Game;

/// <summary>
/// Holds what was loaded from a path until <see cref="Destroy"/>. The asset itself stays in the store: what was taken out of a
/// holder can be used on. One that is dropped without Destroy is reported.
/// </summary>
public abstract class ResObject
{
    readonly World world = World.Current;

    public string pPath { get; private set; } = "";

    /// <summary>Holds its asset.</summary>
    public bool pInit { get; private set; }

    /// <returns>Null when there is nothing of this kind at the path.</returns>
    protected static T? Create<T>(T holder, string? path) where T : ResObject
    {
        if (string.IsNullOrEmpty(path)) return null;
        holder.pPath = path;
        holder.pInit = holder.OnInit();
        return holder.pInit ? holder : null;
    }

    /// <summary>Loads what is at <see cref="pPath"/>.</summary>
    /// <returns>False when it isn't there.</returns>
    protected abstract bool OnInit();

    /// <summary>Lets it go.</summary>
    protected abstract void OnDestroy();

    public void Destroy()
    {
        pInit = false;
        pPath = "";
        OnDestroy();
    }

    // Runs on a thread of its own, so the rest is left to the next tick.
    ~ResObject()
    {
        if (!pInit) return;
        world.Post(() =>
        {
            Log.Error($"Do you Forgot Destroy Object? {GetType().Name}");
            Destroy();
        });
    }
}

/// <summary>An object that is only good for copying and, if asked for, one ready copy that goes with the holder.</summary>
public sealed class ResGameObject : ResObject
{
    public SceneObject? pPrefab { get; private set; }
    public SceneObject? pGameObject { get; private set; }

    public static ResGameObject? Create(string path, bool createDefaultInstance)
    {
        var made = Create(new ResGameObject(), path);
        if (createDefaultInstance && made != null) made.pGameObject = made.pPrefab!.Copy();
        return made;
    }

    protected override bool OnInit() => (pPrefab = World.Current.Assets.Template(pPath)) != null;

    /// <summary>Lets the ready copy go and keeps the template.</summary>
    public void ReleaseGameObject()
    {
        if (pGameObject.Alive()) pGameObject.Destroy();
        pGameObject = null;
    }

    protected override void OnDestroy()
    {
        ReleaseGameObject();
        pPrefab = null;
    }
}

public sealed class ResTextAsset : ResObject
{
    public string? pText { get; private set; }

    public static ResTextAsset? Create(string path) => Create(new ResTextAsset(), path);

    protected override bool OnInit() => (pText = World.Current.Assets.Text(pPath)) != null;
    protected override void OnDestroy() => pText = null;
}

public sealed class ResTexture2D : ResObject
{
    public Texture? pTexture { get; private set; }

    public static ResTexture2D? Create(string path) => Create(new ResTexture2D(), path);

    protected override bool OnInit() => (pTexture = World.Current.Assets.Texture(pPath)) != null;
    protected override void OnDestroy() => pTexture = null;
}

/// <summary>A picture for pages, which is a texture like any other.</summary>
public sealed class ResSprite : ResObject
{
    public Texture? pSprite { get; private set; }

    public static ResSprite? Create(string path) => Create(new ResSprite(), path);

    protected override bool OnInit() => (pSprite = World.Current.Assets.Texture(pPath)) != null;
    protected override void OnDestroy() => pSprite = null;
}

/// <summary>A tint for models; set it as their <see cref="MeshView.Tint"/>.</summary>
public sealed class ResMaterial : ResObject
{
    public Material? pMaterial { get; private set; }

    public static ResMaterial? Create(string path) => Create(new ResMaterial(), path);

    protected override bool OnInit() => (pMaterial = World.Current.Assets.Material(pPath)) != null;
    protected override void OnDestroy() => pMaterial = null;
}
