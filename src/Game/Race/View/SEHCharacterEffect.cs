namespace FiveLanes.Game;

/// <summary>The effects of one racer: some play once, the others stay on until they are switched off.</summary>
public sealed class SEHCharacterEffect(SceneObject _parent, SEHCharacter _character)
{
    /// <summary>The racer's object, which carries the effects.</summary>
    public SceneObject Parent => _parent;
    public SEHCharacter Character => _character;

    public void CreateEatEnergyEff() { }
    public void CreateCoinEff() { }
    public void CreateTrampolineGroundEff() { }

    /// <summary>Driven into something.</summary>
    public void CreatePhyCollider() { }

    /// <param name="_pos">Relative to the racer.</param>
    public void CreateCollider(Vector3 _pos) { }

    public void ActiveShieldEffect(bool _active) { }
    public void ActiveTrampolineEff(bool _active) { }
    public void ActiveSlowDownEff(bool _active) { }
    public void ActiveChangeBodyEffect(bool _active) { }
    public void ActiveLittleSpeedUpEff(bool _active) { }
    public void ActiveBeginSpeedUpEff(bool _active) { }
    public void ActiveSpeedUpEff(bool _active) { }
    public void ActiveLRMoveEff(bool _active) { }
}
