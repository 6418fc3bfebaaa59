namespace FiveLanes.Game;

/// <summary>Turns an element. Angles run as numbers: from 350 to 10 it goes back by 340 degrees.</summary>
public sealed class UITweenRotation : BoundVector3Tween
{
    /// <summary>Degrees.</summary>
    public override Vector3 value { get => Object.LocalEuler; set => Object.LocalEuler = value; }

    /// <summary>Turns a wheel of fortune clockwise from its first slot: some whole turns, then on to a slot.</summary>
    /// <param name="duration">Seconds.</param>
    public void TurnToSlot(int slot, int slots, int turns, float duration)
    {
        ResetToBeginning(true);
        to = new(0, 0, -360 * (turns + (float)slot / slots));
        this.duration = duration;
        Play(true);
    }

    public static UITweenRotation Begin(SceneObject go, float duration, Quaternion rot) => Begin<UITweenRotation>(go, duration, null, Turn.ToEuler(rot));
}
