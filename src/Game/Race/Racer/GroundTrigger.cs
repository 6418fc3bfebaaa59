namespace FiveLanes.Game;

/// <summary>The feet: ground, boost strips and slow strips.</summary>
public sealed class GroundTrigger : RacerTrigger
{
    protected override void OnOverlapEnter(Volume own, Volume other) => Touch(other.Object, true);

    protected override void OnOverlapStay(Volume own, Volume other)
    {
        if (other.Object.Layer == Mover.Ground) m_character.SetGround(true);
    }

    protected override void OnOverlapLeave(Volume own, Volume other) => Touch(other.Object, false);

    void Touch(SceneObject thing, bool on)
    {
        if (thing.Layer == Mover.Ground) m_character.SetGround(on);
        else if (thing.Layer != RaceLayer.Strip) return;
        else if (thing.Tag == "Slow") m_character.SetSlowDownSpeed(on);
        else if (thing.Tag != "Acc") return;
        else if (on) m_character.CallSpeedUp();
        else m_character.ResetSpeedUp();
    }
}
