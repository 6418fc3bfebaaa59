namespace FiveLanes.Game;

/// <summary>Turns an element. Angles run as numbers: from 350 to 10 it goes back by 340 degrees.</summary>
public sealed class UITweenRotation : BoundVector3Tween
{
    /// <summary>Degrees.</summary>
    public override Vector3 value { get => Object.LocalEuler; set => Object.LocalEuler = value; }

    public static UITweenRotation Begin(SceneObject go, float duration, Quaternion rot) => Begin<UITweenRotation>(go, duration, null, Turn.ToEuler(rot));
}
