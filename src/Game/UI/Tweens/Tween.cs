namespace FiveLanes.Game;

/// <summary>A tween between two values of one kind.</summary>
public abstract class Tween<T> : UITweenerBase where T : struct
{
    public T from, to;

    /// <summary>The driven property. When the component that has it is missing, reading gives the default and writing does nothing.</summary>
    public abstract T value { get; set; }

    /// <summary>Starts from the present value, or from a given one.</summary>
    protected static TTween Begin<TTween>(SceneObject go, float duration, T? from, T to, Curve? curve = null) where TTween : Tween<T>, new()
    {
        var tween = Begin<TTween>(go, duration, curve ?? Curve.Straight);
        tween.from = from ?? tween.value;
        tween.to = to;
        tween.EndIfAtOnce();
        return tween;
    }
}

/// <summary>Follows an easing that swings out beyond the ends.</summary>
public abstract class FloatTween : Tween<float>
{
    protected override void OnUpdate(float factor, bool isFinished) => value = UIMath.Lerp(from, to, factor);
}

/// <summary>Drives a number of a component: its own object's, or the first one below.</summary>
public abstract class PartTween<TPart> : FloatTween where TPart : Component
{
    protected TPart? Part => Object.Get<TPart>() ?? Object.GetBelow<TPart>();

    protected abstract float Read(TPart part);
    protected abstract void Write(TPart part, float value);

    public sealed override float value
    {
        get => Part is { } part ? Read(part) : 0;
        set
        {
            if (Part is { } part) Write(part, value);
        }
    }
}

/// <summary>Follows an easing that swings out beyond the ends.</summary>
public abstract class Vector2Tween : Tween<Vector2>
{
    protected override void OnUpdate(float factor, bool isFinished) => value = Vector2.Lerp(from, to, factor);
}

/// <summary>Follows an easing that swings out beyond the ends.</summary>
public abstract class Vector3Tween : Tween<Vector3>
{
    /// <summary>What it drives.</summary>
    public SceneObject cachedTransform => Object;

    protected override void OnUpdate(float factor, bool isFinished) => value = Vector3.Lerp(from, to, factor);
}

/// <summary>Can leave some coordinates as they are.</summary>
public abstract class AxisTween : Vector3Tween
{
    [Flags]
    public enum EIgnore { None, X, Y, Z = 4 }

    /// <summary>What the tween leaves alone.</summary>
    public EIgnore ignore;

    /// <summary>Takes those coordinates from the present value.</summary>
    protected Vector3 Keep(Vector3 next)
    {
        var now = value;
        if ((ignore & EIgnore.X) != 0) next.X = now.X;
        if ((ignore & EIgnore.Y) != 0) next.Y = now.Y;
        if ((ignore & EIgnore.Z) != 0) next.Z = now.Z;
        return next;
    }
}

/// <summary>Stops at the ends, also with an easing that swings out.</summary>
public abstract class BoundVector3Tween : Vector3Tween
{
    protected override void OnUpdate(float factor, bool isFinished) => base.OnUpdate(Math.Clamp(factor, 0, 1), isFinished);
}
