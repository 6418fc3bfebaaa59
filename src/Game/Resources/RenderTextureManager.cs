namespace FiveLanes.Game;

/// <summary>Owns the cameras that draw models for pages.</summary>
public sealed class RenderTextureManager : SystemBase
{
    public const string RENDERTEXTURE_ROOT = "RenderTextureRoot";

    /// <summary>Far from everything that a race shows.</summary>
    static readonly Vector3 Place = new(1000);

    readonly List<RenderTexObj> mRenderTexObjList = [];
    uint mIdCount;
    SceneObject? mRenderTextureRoot;

    public static RenderTextureManager Instance => World.Current.Single<RenderTextureManager>();

    SceneObject Root => mRenderTextureRoot.Alive() ? mRenderTextureRoot
        : mRenderTextureRoot = new SceneObject(RENDERTEXTURE_ROOT) { Position = Place, SurvivesLoads = true };

    protected override void OnSystemInit() => _ = Root;

    protected override void OnSystemDestroy()
    {
        foreach (var made in mRenderTexObjList) made.Destroy();
        mRenderTexObjList.Clear();
    }

    /// <summary>A camera among the others, for one picture of a page.</summary>
    public RenderTexObj CreateRenderTexObjectForUI(int width, int height)
    {
        var made = CreateRenderTexObject(width, height);
        made.SetParent(Root);
        made.SetCameraDefaultParam();
        return made;
    }

    /// <summary>A bare camera that its owner places.</summary>
    public RenderTexObj CreateRenderTexObject(int width, int height)
    {
        var made = new RenderTexObj();
        made.Init(width, height, ++mIdCount);
        mRenderTexObjList.Add(made);
        return made;
    }

    /// <summary>An unknown id does nothing.</summary>
    public void DestroyRenderObj(uint id)
    {
        if (mRenderTexObjList.Find(made => made.pId == id) is not { } gone) return;
        gone.Destroy();
        mRenderTexObjList.Remove(gone);
    }
}
