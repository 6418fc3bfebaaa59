namespace FiveLanes.Game;

/// <summary>Particle effects of the runner game, by the names of their templates.</summary>
public sealed class EffectManager : SystemBase
{
    /// <summary>Effects that nobody holds any more. Each can be used again when it is over.</summary>
    readonly List<EffectItem> mFree = [];

    public static EffectManager Instance => World.Current.Single<EffectManager>();

    /// <summary>Reads them all.</summary>
    public void PreloadEffect() => World.Current.Assets.ReadAhead("Prefabs/Effects/");

    /// <param name="isLoop">Plays until it is stopped.</param>
    /// <param name="isAsChild">Goes along with the target.</param>
    public EffectItem? PlayEffect(SceneObject target, string effectId, bool isLoop, bool isAsChild) =>
        Play(isAsChild ? target : null, target.Position, effectId, isLoop);

    public EffectItem? PlayEffect(Vector3 position, string effectId, bool isLoop, bool isAsChild) => Play(null, position, effectId, isLoop);

    EffectItem? Play(SceneObject? parent, Vector3 position, string effectId, bool isLoop)
    {
        // Some were destroyed together with their targets.
        mFree.RemoveAll(static effect => !effect.Alive());
        var item = mFree.Find(effect => effect.EffectId == effectId && !effect.Object.Active) ?? Create(effectId);
        if (item == null)
        {
            Logger.Error("Missing Effect " + effectId);
            return null;
        }
        if (isLoop) mFree.Remove(item);
        else if (!mFree.Contains(item)) mFree.Add(item);
        item.RecoverBigger();
        item.Object.SetParent(parent, keepPlace: false);
        (item.Object.Position, item.Object.LocalRotation) = (position, Quaternion.Identity);
        item.PlayEffect();
        return item;
    }

    static EffectItem? Create(string effectId)
    {
        if (World.Current.Assets.Template("Prefabs/Effects/" + effectId)?.Copy(active: false) is not { } effect) return null;
        var item = effect.GetOrAdd<EffectItem>();
        item.EffectId = effectId;
        return item;
    }

    /// <summary>Ends an effect. Its holder must not use it afterwards.</summary>
    public void StopEffect(EffectItem? particle)
    {
        if (!particle.Alive()) return;
        particle.StopEffect();
        if (!mFree.Contains(particle)) mFree.Add(particle);
    }
}
