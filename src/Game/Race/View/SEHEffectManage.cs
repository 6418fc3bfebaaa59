namespace FiveLanes.Game;

/// <summary>The effects of a race. Those that play once are used again when they have switched themselves off.</summary>
public sealed class SEHEffectManage : SingletonNoMono<SEHEffectManage>
{
    const string m_strPath = "Prefabs/Effects/";

    readonly List<SceneObject> pool = [];

    /// <summary>Reads the effects of most races ahead.</summary>
    public void AdvanceResLoad()
    {
        foreach (var name in EffectNameDef.EffAdvanceName) World.Current.Assets.Template(m_strPath + name);
    }

    /// <summary>Plays an effect once.</summary>
    /// <param name="at">Relative to the parent.</param>
    public SceneObject? CreateEffect(string _name, SceneObject parent, Vector3 at = default)
    {
        // Some were destroyed together with their racers.
        pool.RemoveAll(static effect => !effect.Alive());
        var effect = pool.Find(effect => !effect.Active && effect.Name == _name);
        if (effect == null)
        {
            if ((effect = CreateOneEffect(_name, parent)) == null) return null;
            pool.Add(effect);
        }
        effect.SetParent(parent, keepPlace: false);
        effect.LocalPosition = at;
        effect.SetActive(true);
        return effect;
    }

    /// <summary>Switches an owner's effect on or off; it is made when first asked for.</summary>
    public static void Show(ref SceneObject? effect, bool show, string name, SceneObject? parent, Vector3 at = default)
    {
        if (effect == null && parent != null && (effect = CreateOneEffect(name, parent)) != null) effect.LocalPosition = at;
        effect?.SetActive(show);
    }

    /// <summary>An effect that is still off.</summary>
    static SceneObject? CreateOneEffect(string _name, SceneObject parent)
    {
        if (World.Current.Assets.Template(m_strPath + _name) is { } template) return template.Copy(parent, active: false);
        Log.Error("没有特效 = " + _name);
        return null;
    }

    /// <summary>Ends one effect that plays once; others are left alone.</summary>
    public void ClearAssignEffect(SceneObject _DestoryObj)
    {
        if (pool.Remove(_DestoryObj)) _DestoryObj.Destroy();
    }

    /// <summary>Ends the last race's effects.</summary>
    public void Release()
    {
        foreach (var effect in pool) effect.Destroy();
        pool.Clear();
    }
}
