namespace FiveLanes.Game;

// Beside the racer: bumps in a lane change.

public sealed class LeftSideTrigger : RacerTrigger
{
    protected override void OnOverlapEnter(Volume own, Volume other)
    {
        if (other.Object.Layer == RaceLayer.Obstacle) m_character.Faint(new(-1, 2, 0));
    }
}

public sealed class RightSideTrigger : RacerTrigger
{
    protected override void OnOverlapEnter(Volume own, Volume other)
    {
        if (other.Object.Layer == RaceLayer.Obstacle) m_character.Faint(new(1, 2, 0));
    }
}
