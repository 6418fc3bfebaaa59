namespace FiveLanes.Game;

/// <summary>Models that stand in front of the main camera, behind a page.</summary>
public abstract class CameraSet
{
    readonly List<SceneObject> models = [];

    /// <summary>The figure that plays on it.</summary>
    protected Animator? Role { get; set; }

    /// <returns>Null without a template: the set does without it.</returns>
    protected SceneObject? Place(string path, Vector3 at, Vector3 euler)
    {
        if (CameraManager.Instance.pMainCamera?.pCamera is not { } eye || World.Current.Assets.Template(path)?.Copy(eye.Object) is not { } model) return null;
        (model.LocalPosition, model.LocalEuler) = (at, euler);
        models.Add(model);
        return model;
    }

    public void Release()
    {
        foreach (var model in models) model.Destroy();
        models.Clear();
        Role = null;
    }
}

/// <summary>A wheel of fortune.</summary>
public sealed class UIRouletteSceneUnit : CameraSet
{
    SceneObject? m_RouletteNode;

    public void Create()
    {
        m_RouletteNode = Place("Prefabs/Gambling/ChouJiangZhuanPan", new(-1.68f, -3.36f, 19.76f), new(0, 180, 0));
        Place("Prefabs/Gambling/Roulettewutai", new(-0.01f, -3.37f, 20.35f), new(1, 1, 1));
        Role = Place("Prefabs/Gambling/1101_LuanPan", new(1.97f, -3.21f, 18.26f), new(0, 180, 0))?.Get<Animator>();
    }

    public SceneObject? GetRoulette() => m_RouletteNode?.Find("Roulette");
    public void Idle() => Role?.SetTrigger("Idle");
    public void Turntable1() => Role?.SetTrigger("Turntable1");
    public void Turntable3() => Role?.SetTrigger("Turntable3");
}

/// <summary>A stage for scratch tickets.</summary>
public sealed class UIScratchSceneImageUnit : CameraSet
{
    string mCurrentTrigger = "";

    public void CreateUnit()
    {
        Place("Prefabs/Gambling/wutai", new(-0.3f, -2.3f, 32.1f), new(-80.14f, 180, 0));
        Role = Place("Prefabs/Gambling/1101", new(-0.3f, -0.97f, 20), new(0, 180, 0))?.Get<Animator>();
        DoIdle();
    }

    public void DoIdle() => SetAniamtorTrigger("DoIdle");
    public void DoWin() => SetAniamtorTrigger("DoWin");
    public void DoLose() => SetAniamtorTrigger("DoLose");

    /// <summary>Replaces the trigger that was set before.</summary>
    public void SetAniamtorTrigger(string name)
    {
        Role?.ResetTrigger(mCurrentTrigger);
        Role?.SetTrigger(name);
        mCurrentTrigger = name;
    }
}
