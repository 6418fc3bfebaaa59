namespace FiveLanes.Game;

/// <summary>Effects of pages that are stopped later, by number.</summary>
public sealed class MiscUIAnimationManager : SystemBase
{
    readonly Dictionary<int, SceneObject> running = [];
    int mIdCount;

    public static MiscUIAnimationManager Instance => World.Current.Single<MiscUIAnimationManager>();

    /// <summary>As <see cref="MiscUIAnimation.EffectPlay"/>. A number is never used twice.</summary>
    public EffectSometing PlayEffect(SceneObject tf, string path, Vector3 scale, bool loop = false, bool behind = false)
    {
        foreach (var (id, effect) in running)
            if (!effect.Alive()) running.Remove(id);
        mIdCount++;
        if (MiscUIAnimation.EffectPlay(tf, path, scale, loop, behind) is not { } shown) return new(mIdCount);
        running[mIdCount] = shown;
        return new(mIdCount, shown.GetAllBelow<Particles>(inactive: true).FirstOrDefault());
    }

    public void StopEffect(int id)
    {
        if (running.Remove(id, out var shown)) shown.Destroy();
    }
}
