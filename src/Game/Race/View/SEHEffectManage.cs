namespace FiveLanes.Game;

/// <summary>Whose effect it is: a page takes its own away itself.</summary>
public enum SEHEffectType { UI, Game }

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
            if ((effect = CreateOneEffect(_name)) == null) return null;
            pool.Add(effect);
        }
        effect.SetParent(parent, keepPlace: false);
        // The last caller may have turned or enlarged it.
        var template = World.Current.Assets.Template(m_strPath + _name)!;
        (effect.LocalPosition, effect.LocalRotation, effect.LocalScale) = (at, template.LocalRotation, template.LocalScale);
        effect.SetActive(true);
        return effect;
    }

    /// <summary>Switches an owner's effect on or off; it is made when first asked for.</summary>
    public static void Show(ref SceneObject? effect, bool show, string name, SceneObject? parent, Vector3 at = default)
    {
        if (effect == null && parent != null && (effect = Instance.CreateOneEffect(name)) != null)
        {
            effect.SetParent(parent, keepPlace: false);
            effect.LocalPosition = at;
        }
        effect?.SetActive(show);
    }

    /// <summary>A new effect for its caller, still off.</summary>
    public SceneObject? CreateOneEffect(string _name)
    {
        if (World.Current.Assets.Template(m_strPath + _name) is { } template) return template.Copy(active: false);
        Log.Error("没有特效 = " + _name);
        return null;
    }

    /// <summary>Ends one effect that plays once; others, and those of pages, are left alone.</summary>
    public void ClearAssignEffect(SceneObject _DestoryObj, SEHEffectType _effType = SEHEffectType.Game)
    {
        if (_effType == SEHEffectType.Game && pool.Remove(_DestoryObj)) _DestoryObj.Destroy();
    }

    /// <summary>Ends the last race's effects.</summary>
    public void Release() => ClearEffectGame();

    /// <summary>Ends all effects that play once.</summary>
    public void ClearEffectGame()
    {
        foreach (var effect in pool) effect.Destroy();
        pool.Clear();
    }
}
