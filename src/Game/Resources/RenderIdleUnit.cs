namespace FiveLanes.Game;

/// <summary>
/// Shows models inside a page's picture, through a camera of its own, until <see cref="ReleaseSourse"/>. For each model: first
/// <see cref="ClearIdles"/>, then the camera's size, then <see cref="AddIdle"/>.
/// </summary>
public sealed class RenderIdleUnit
{
    public const string IDLE_PATH = "Prefabs/Characters/{0}_UI";

    const float CameraSize = 5.4f, ModelDistance = 15, ModelHeight = -1.15f;

    readonly UIRawImage rawImg;
    SceneObject camRoot = null!;
    SceneObject? IdleRoot;

    public RenderIdleUnit(UIRawImage rImg)
    {
        rawImg = rImg;
        Init();
    }

    public RenderTexture? pTexture { get; set; }
    public RenderTexObj pRenderTexObj { get; set; } = null!;

    /// <summary>The model added last.</summary>
    public SceneObject? pIdleTrans { get; private set; }
    public Animator? pAnimator { get; private set; }

    public void Init()
    {
        World.Current.Canvases.LayoutNow();
        var area = rawImg.Object.Get<Rect>()?.Area ?? default;
        pRenderTexObj = RenderTextureManager.Instance.CreateRenderTexObjectForUI((int)area.X, (int)area.Y);
        pRenderTexObj.pCameraOrthographic = true;
        pRenderTexObj.pCameraOrthographicSize = CameraSize;
        pTexture = pRenderTexObj.pRenderTexture;
        rawImg.SetTexture(pTexture);
        camRoot = pRenderTexObj.pCamera!.Object;
        ClearIdles(ModelHeight);
    }

    /// <summary>Takes all models away; the next ones stand so high before the camera.</summary>
    public void ClearIdles(float idleYoffset)
    {
        IdleRoot?.Destroy();
        IdleRoot = new("Idles", camRoot) { LocalPosition = new(0, idleYoffset, ModelDistance) };
    }

    /// <param name="path">With {0} for the id.</param>
    /// <returns>Null without a template.</returns>
    public Animator? AddIdle(int id, Vector3 posFix, string path)
    {
        if (World.Current.Assets.Template(string.Format(path, id)) is not { } template) return null;
        pIdleTrans = template.Copy(IdleRoot);
        pIdleTrans.Name = id.ToString();
        LayerHelper.SetLayer(pIdleTrans, RenderTexObj.ShowcaseLayer);
        pIdleTrans.LocalPosition = posFix;
        pIdleTrans.LocalEuler = new(0, 180, 0);
        return pAnimator = pIdleTrans.Get<Animator>();
    }

    /// <summary>The unit can't be used afterwards.</summary>
    public void ReleaseSourse() => RenderTextureManager.Instance.DestroyRenderObj(pRenderTexObj.pId);
}
