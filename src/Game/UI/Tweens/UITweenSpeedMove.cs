namespace FiveLanes.Game;

/// <summary>Moves an element at a speed instead of for a time.</summary>
public sealed class UITweenSpeedMove : Vector3Tween
{
    /// <summary>Units a second. 0 or less: it arrives at once.</summary>
    public float speedVal;

    /// <summary>Multiplies the speed.</summary>
    public float rate = 1;

    public override Vector3 value { get => Object.AnchoredPosition(); set => Object.SetAnchoredPosition(value); }

    protected override void OnCreated() => duration = TimeFor(from, to, speedVal);

    protected override void Update() => Advance(Delta * rate);

    static float TimeFor(Vector3 from, Vector3 to, float speed) => speed > 0 ? Vector3.Distance(from, to) / speed : 0;

    public static UITweenSpeedMove Begin(SceneObject go, Vector3 pos, float speedVal)
    {
        var start = go.AnchoredPosition();
        return Begin<UITweenSpeedMove>(go, TimeFor(start, pos, speedVal), start, pos);
    }
}
