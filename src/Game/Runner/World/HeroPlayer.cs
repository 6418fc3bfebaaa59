namespace FiveLanes.Game;

/// <summary>The figure at the wheel of the player's car.</summary>
public sealed class HeroPlayer : Entity
{
    public void TurnLeft() { }
    public void TurnRight() { }
    public void Idle() { }
    public void Drive() { }
    public void Crash() { }
    public void SprintStart() { }
    public void SprintOver() { }
    public void JumpStart() { }
    public void JumpOver() { }
    public void Die() { }
}
