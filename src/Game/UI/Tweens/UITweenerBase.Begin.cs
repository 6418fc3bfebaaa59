namespace FiveLanes.Game;

// Starting tweens from code, and finding those that are there.
public abstract partial class UITweenerBase
{
    /// <summary>
    /// Starts the object's tween of this kind and of group 0, which is added if there is none: once, forwards, from the beginning.
    /// Without a duration it jumps to its end and calls no listener.
    /// </summary>
    public static T Begin<T>(SceneObject go, float duration) where T : UITweenerBase, new() => Begin<T>(go, duration, Curve.Straight);

    public static T Begin<T>(SceneObject go, float duration, Curve? animationKey) where T : UITweenerBase, new()
    {
        var tween = GetTween<T>(go, 0) ?? go.Add<T>();
        tween.mStarted = false;
        tween.duration = duration;
        tween.mFactor = 0;
        tween.mAmountPerDelta = MathF.Abs(tween.amountPerDelta);
        tween.style = Style.Once;
        tween.withoutCurve = false;
        tween.animationCurve = animationKey;
        tween.Enabled = true;
        tween.EndIfAtOnce();
        return tween;
    }

    /// <summary>The last step of each start: a tween that takes no time shows its end.</summary>
    protected void EndIfAtOnce()
    {
        if (duration > 0) return;
        Sample(1, true);
        Enabled = false;
    }

    // For a kind that is only known while the game runs; null: any.

    public static UITweenerBase? GetTween(SceneObject? node, Type? type) => Find<UITweenerBase>(node, tween => Is(tween, type));

    public static UITweenerBase? GetTween(SceneObject? node, Type? type, int tweenID) =>
        Find<UITweenerBase>(node, tween => Is(tween, type) && tween.tweenGroup == tweenID);

    public static UITweenerBase? GetTween(SceneObject? node, Type? type, string tweenName) =>
        Find<UITweenerBase>(node, tween => Is(tween, type) && tween.tweenName == tweenName);

    public static UITweenerBase[] GetTweens(SceneObject? node, Type? type, int tweenID) =>
        Array.FindAll(GetTweens<UITweenerBase>(node, tweenID), tween => Is(tween, type));

    static bool Is(UITweenerBase tween, Type? type) => type?.IsInstanceOfType(tween) ?? true;

    public static T? GetTween<T>(SceneObject? node) where T : UITweenerBase => node?.Get<T>();

    public static T? GetTween<T>(SceneObject? node, int tweenID) where T : UITweenerBase => Find<T>(node, tween => tween.tweenGroup == tweenID);

    public static T? GetTween<T>(SceneObject? node, string tweenName) where T : UITweenerBase => Find<T>(node, tween => tween.tweenName == tweenName);

    public static T[] GetTweens<T>(SceneObject? node, int tweenID) where T : UITweenerBase
    {
        if (!node.Alive()) return [];
        var found = ComponentListPool.Get();
        foreach (var component in node.Components)
            if (component is T tween && component.Alive() && tween.tweenGroup == tweenID) found.Add(tween);
        T[] tweens = [.. found.Cast<T>()];
        ComponentListPool.Release(found);
        return tweens;
    }

    /// <summary>The tweens of the object and of all below it, inactive ones included.</summary>
    public static T[] GetTweensInChildren<T>(SceneObject? node, int tweenID) where T : UITweenerBase =>
        [.. node?.GetAllBelow<T>(inactive: true).Where(tween => tween.tweenGroup == tweenID) ?? []];

    static T? Find<T>(SceneObject? node, Func<T, bool> fits) where T : UITweenerBase
    {
        if (node.Alive())
            foreach (var component in node.Components)
                if (component is T tween && component.Alive() && fits(tween)) return tween;
        return null;
    }
}
