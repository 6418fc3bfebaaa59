namespace FiveLanes.Game;

/// <summary>Sits on one of a racer's volumes: what the racer does when it touches something. See <see cref="SEHCharacterCollider"/>.</summary>
public abstract class RacerTrigger : Component
{
    protected SEHCharacter m_character { get; private set; } = null!;

    /// <summary>Whose volume it is.</summary>
    public void SetCharacter(SEHCharacter _character) => m_character = _character;
}
