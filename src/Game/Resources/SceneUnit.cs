namespace FiveLanes.Game;

/// <summary>Drivers and vehicles of the runner game that stand in the menu's scene itself, all facing its camera.</summary>
public abstract class SceneUnit
{
    protected const string ROLE_PATH = "Prefabs/MSHero/{0}";

    static readonly Vector3 Facing = new(0, 78, 0);

    List<SceneObject> EffectObjectList = [];

    protected SceneObject? IdleRoot;

    /// <summary>The model added last.</summary>
    SceneObject? IdleTrans;

    protected static DataCenter Data => DataCenter.Instance;

    /// <summary>Takes all models away.</summary>
    public abstract void CleanIdle();

    public void Init() => CleanIdle();

    /// <summary>Null without a template.</summary>
    protected SceneObject? Add(int id, string path, SceneObject? under, Vector3 at)
    {
        if (World.Current.Assets.Template(string.Format(path, id)) is not { } template) return null;
        IdleTrans = template.Copy(under);
        IdleTrans.Name = $"{id}";
        IdleTrans.Euler = Facing;
        IdleTrans.LocalPosition = at;
        return IdleTrans;
    }

    /// <summary>Gives the model the effects of its row, until <see cref="StopEffect"/>.</summary>
    public void CreateEffect(int id, Vector3 posFix) => EffectObjectList.AddRange(ModelEffects.Create(IdleTrans, id, posFix));

    /// <summary>Effects that stay with the model.</summary>
    public void CreateAfterEffect(Vector3 posFix, Dictionary<string, string>? effectNode) => ModelEffects.Create(IdleTrans, effectNode, posFix);

    public void StopEffect()
    {
        foreach (var effect in EffectObjectList) effect.SetActive(false);
        ForgetEffects();
    }

    protected void ForgetEffects() => EffectObjectList = [];

    public void ReleaseSourse() => IdleRoot?.Destroy();
}
