namespace FiveLanes.Game;

/// <summary>The effects of one racer: some play once, the others stay on until they are switched off.</summary>
/// <param name="_parent">The racer's object, which carries the effects.</param>
public sealed class SEHCharacterEffect(SceneObject _parent, SEHCharacter _character)
{
    /// <summary>Where a collision is shown if its place isn't known.</summary>
    static readonly Vector3 Bump = new(0, 2, 1);

    SceneObject? shield, magnet, trampoline, slowDown, changeBody, littleSpeedUp, beginSpeedUp, planeSpeedUp, speedUp, laneChange;

    public void CreateCoinEff() => Play(EffectNameDef.EatCoin);
    public void CreateBigCoinEff() => Play(EffectNameDef.GoldAward);
    public void CreateGetPropEff() => Play(EffectNameDef.EatProp);
    public void CreateEatEnergyEff() => Play(EffectNameDef.EatEnergy);
    public void CreateTrampolineGroundEff() => Play(EffectNameDef.TrampolineGround);

    public void CreateCarCrash() => Play(EffectNameDef.CarCrash);

    /// <summary>The racer has driven into something.</summary>
    public void CreatePhyCollider() => Play(EffectNameDef.PhyCollision, new(0, 0, 2));

    /// <param name="_pos">Relative to the racer.</param>
    public void CreateCollider(Vector3 _pos) => Play(EffectNameDef.Collision, _pos == default ? Bump : _pos);

    void Play(string name, Vector3 at = default) => SEHEffectManage.Instance.CreateEffect(name, _parent, at);

    public void ActiveShieldEffect(bool _active) => SEHEffectManage.Show(ref shield, _active, EffectNameDef.Shield, _parent);
    public void ActiveMagnetEffect(bool _active) => SEHEffectManage.Show(ref magnet, _active, EffectNameDef.Magnet, _parent);
    public void ActiveTrampolineEff(bool _active) => SEHEffectManage.Show(ref trampoline, _active, EffectNameDef.Trampoline, _parent);
    public void ActiveChangeBodyEffect(bool _active) => SEHEffectManage.Show(ref changeBody, _active, EffectNameDef.Change_Body, _parent);
    public void ActiveLittleSpeedUpEff(bool _active) => SEHEffectManage.Show(ref littleSpeedUp, _active, EffectNameDef.Small_Jet, _parent);
    public void ActiveBeginSpeedUpEff(bool _active) => SEHEffectManage.Show(ref beginSpeedUp, _active, EffectNameDef.Begin_Jet, _parent);
    public void ActivePlaneSpeedUpEff(bool _active) => SEHEffectManage.Show(ref planeSpeedUp, _active, EffectNameDef.Plane_Jet, _parent);

    // These lean with the model, and change over with the driver

    public void ActiveSlowDownEff(bool _active) => SEHEffectManage.Show(ref slowDown, _active, EffectNameDef.SlowDown, _character.pModelObj);
    public void ActiveSpeedUpEff(bool _active) => SEHEffectManage.Show(ref speedUp, _active, EffectNameDef.Jet, _character.pModelObj);

    /// <summary>Only the jeep leaves marks when it changes lane.</summary>
    public void ActiveLRMoveEff(bool _active)
    {
        if (_character.m_strCarName != "Jeep") return;
        SEHEffectManage.Show(ref laneChange, _active && !_character.IsFlying, EffectNameDef.Jeep_SwitchLine, _character.pModelObj, new(0, 0.02f, -1.5f));
    }

    /// <summary>The driver sits in another model now.</summary>
    public void ChangeModel(SceneObject model)
    {
        ActiveLRMoveEff(false);
        foreach (var effect in (SceneObject?[])[slowDown, speedUp, laneChange]) effect?.SetParent(model, keepPlace: false);
    }
}
