namespace FiveLanes.Game;

/// <summary>
/// Shows models inside a page's picture, through a camera of its own, until <see cref="ReleaseSourse"/>. For each model: first
/// <see cref="ClearIdles"/>, then the camera's size, then <see cref="AddIdle"/>.
/// </summary>
public class RenderIdleUnit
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
        World.Current.Canvases.Layout();
        var area = rawImg.Object.Get<Rect>()?.Area ?? default;
        pRenderTexObj = RenderTextureManager.Instance.CreateRenderTexObjectForUI((int)area.X, (int)area.Y);
        pRenderTexObj.pCameraOrthographic = true;
        pRenderTexObj.pCameraOrthographicSize = CameraSize;
        pTexture = pRenderTexObj.pRenderTexture;
        rawImg.SetTexture(pTexture);
        camRoot = pRenderTexObj.pCamera!.Object;
        ClearIdles();
    }

    /// <summary>Takes all models away; the next ones stand at this height before the camera.</summary>
    public void ClearIdles(float idleYoffset = ModelHeight)
    {
        IdleRoot?.Destroy();
        IdleRoot = new("Idles", camRoot) { LocalPosition = new(0, idleYoffset, ModelDistance) };
    }

    /// <param name="path">With {0} for the id.</param>
    /// <returns>Null without a template.</returns>
    public Animator? AddIdle(int id, Vector3 posFix, string path) => AddIdle(id, posFix, path, new(0, 180, 0));

    protected Animator? AddIdle(int id, Vector3 posFix, string path, Vector3 euler)
    {
        if (World.Current.Assets.Template(string.Format(path, id)) is not { } template) return null;
        pIdleTrans = template.Copy(IdleRoot);
        pIdleTrans.Name = id.ToString();
        LayerHelper.SetLayer(pIdleTrans, RenderTexObj.ShowcaseLayer);
        pIdleTrans.LocalPosition = posFix;
        pIdleTrans.LocalEuler = euler;
        return pAnimator = pIdleTrans.Get<Animator>();
    }

    /// <summary>Gives the shown driver of the runner game the effects of its row.</summary>
    public void CreateEffect(int id, Vector3 posFix)
    {
        foreach (var effect in ModelEffects.Create(pIdleTrans, id, posFix)) LayerHelper.SetLayer(effect, RenderTexObj.ShowcaseLayer);
    }

    /// <summary>The unit can't be used afterwards.</summary>
    public void ReleaseSourse() => RenderTextureManager.Instance.DestroyRenderObj(pRenderTexObj.pId);
}
