namespace FiveLanes.Game;

/// <summary>What a racer drove into.</summary>
public enum EDieType { Stop, Water, Fly }

// What makes a racer faster or slower, or takes control away from it.
public abstract partial class SEHCharacter
{
    // The skid: two full turns of the model, fast at first. Degrees per step
    const float SkidTurns = 720, SkidFast = 40, SkidSlow = 10;

    /// <summary>Seconds after which the model has surely begun to fly up; before, it still drives.</summary>
    const float BlastBegins = 0.1f;

    // Each boost has a flag and its own time; a strip lasts as long as the racer is on it
    bool m_bIsSpeedUp, m_bIsOvertakeSpeedUp, m_bIsBeginSpeedUp;
    protected bool m_bIsClickSpeedUp;
    float overtakeTime, beginTime, clickTime;

    /// <summary>A boost has driven the racer: it slows down gently to its top speed.</summary>
    bool m_bIsUsedSpeedUp;

    bool m_bIsSlowDownSpeed, m_bIsSkid, m_bIsGameOver;
    float skidAngle, skidEnd;

    /// <summary>Thrown up; it lasts until the model drives again.</summary>
    protected bool m_bIsBlast;
    float blastTime;

    /// <summary>Has reached the finish.</summary>
    public bool pIsPassGame { get; private set; }

    /// <summary>Any boost.</summary>
    public bool IsSpeedUp() => m_bIsSpeedUp || m_bIsOvertakeSpeedUp || m_bIsBeginSpeedUp || m_bIsClickSpeedUp;

    /// <summary>The start boost or the tap boost.</summary>
    protected bool IsJetOn => m_bIsBeginSpeedUp || m_bIsClickSpeedUp;

    // Boosts

    /// <summary>On a boost strip.</summary>
    public void CallSpeedUp()
    {
        if (m_bIsClickSpeedUp || m_bIsSpeedUp) return;
        SetSlowDownSpeed(false);
        ResetOvertakeSpeedUp();
        m_bIsSpeedUp = true;
        pCharacterAnim.PlayAnim(EPlayerAnimator.SprintStart, 1);
        pCharacterEffect.ActiveSpeedUpEff(true);
        RewriteCallSpeedUp();
    }

    public void ResetSpeedUp()
    {
        if (!m_bIsSpeedUp) return;
        m_bIsSpeedUp = false;
        pCharacterEffect.ActiveSpeedUpEff(false);
        pCharacterAnim.PlayAnim(EPlayerAnimator.SprintOver, 1);
        RewriteResetSpeedUp();
    }

    protected virtual void RewriteCallSpeedUp() { }
    protected virtual void RewriteResetSpeedUp() { }

    void CallOvertakeSpeedUp()
    {
        if (m_bIsClickSpeedUp || m_bIsOvertakeSpeedUp) return;
        ResetSpeedUp();
        m_bIsOvertakeSpeedUp = true;
        overtakeTime = 0;
        pCharacterAnim.PlayAnim(EPlayerAnimator.SprintStart, 1);
        // Off and on: it starts anew.
        pCharacterEffect.ActiveLittleSpeedUpEff(false);
        pCharacterEffect.ActiveLittleSpeedUpEff(true);
    }

    void ResetOvertakeSpeedUp()
    {
        if (!m_bIsOvertakeSpeedUp) return;
        m_bIsOvertakeSpeedUp = false;
        pCharacterAnim.PlayAnim(EPlayerAnimator.SprintOver, 1);
        pCharacterEffect.ActiveLittleSpeedUpEff(false);
    }

    /// <summary>At the start of the race.</summary>
    public virtual void CallBeginSpeedUp()
    {
        if (m_bIsBeginSpeedUp) return;
        m_bIsBeginSpeedUp = true;
        beginTime = 0;
        pCharacterAnim.PlayAnim(EPlayerAnimator.SprintStart, 1);
        pCharacterEffect.ActiveBeginSpeedUpEff(true);
    }

    protected virtual void ResetBeginSpeedUp()
    {
        if (!m_bIsBeginSpeedUp) return;
        m_bIsBeginSpeedUp = false;
        pCharacterAnim.PlayAnim(EPlayerAnimator.SprintOver, 1);
        pCharacterEffect.ActiveBeginSpeedUpEff(false);
    }

    /// <summary>The button's boost: nothing stops or slows the racer while it lasts.</summary>
    public void CallClickSpeedUp()
    {
        if (m_bIsClickSpeedUp || m_bIsBlast) return;
        ResetOvertakeSpeedUp();
        ResetSpeedUp();
        SetSlowDownSpeed(false);
        m_bIsClickSpeedUp = true;
        clickTime = 0;
        pCharacterAnim.PlayAnim(EPlayerAnimator.SprintStart, 1);
        pCharacterEffect.ActiveSpeedUpEff(true);
        RewriteCallClickSpeedUp();
        pCharacterSkill?.SetInvincible2Skill(true);
    }

    void ResetClickSpeedUp()
    {
        if (!m_bIsClickSpeedUp) return;
        m_bIsClickSpeedUp = false;
        pCharacterAnim.PlayAnim(EPlayerAnimator.SprintOver, 1);
        pCharacterEffect.ActiveSpeedUpEff(false);
        RewriteResetClickSpeedUp();
        pCharacterSkill?.SetInvincible2Skill(false);
    }

    protected virtual void RewriteCallClickSpeedUp() { }
    protected virtual void RewriteResetClickSpeedUp() { }

    void SpeedUpLogic()
    {
        if (m_bIsOvertakeSpeedUp && (overtakeTime += StepTime) >= m_characterData.fOvertakeTime) ResetOvertakeSpeedUp();
        if (m_bIsBeginSpeedUp && (beginTime += StepTime) >= m_characterData.fBeginSpeedUpTime) ResetBeginSpeedUp();
        if (m_bIsClickSpeedUp && (clickTime += StepTime) >= m_characterData.fClickSpeedUpTime) ResetClickSpeedUp();
    }

    // Slower

    /// <summary>On a slow strip, or in a skid.</summary>
    public void SetSlowDownSpeed(bool _b)
    {
        if (m_bIsClickSpeedUp || m_bIsSlowDownSpeed == _b) return;
        m_bIsSlowDownSpeed = _b;
        if (_b) ResetSpeedUp();
        pCharacterEffect.ActiveSlowDownEff(_b);
        pCharacterAnim.PlayAnim(_b ? EPlayerAnimator.SpeedDown : EPlayerAnimator.Drive, 1);
        RewriteSetSlowDownSpeed();
    }

    protected virtual void RewriteSetSlowDownSpeed() { }

    /// <summary>Loses speed as after hitting a car.</summary>
    public virtual void ColCarSubSpeed()
    {
        ResetOvertakeSpeedUp();
        ResetSpeedUp();
        m_curVelocity.Z *= m_characterUseData.GetColSlow();
    }

    /// <summary>Drove into something. It costs speed, not the race.</summary>
    public virtual void Die(EDieType _dieType)
    {
        pCharacterEffect.CreatePhyCollider();
        if (m_bIsBlast || m_bIsClickSpeedUp) return;
        m_bIsUsedSpeedUp = false;
        pCharacterAnim.PlayAnim(EPlayerAnimator.Col, 1);
        ColCarSubSpeed();
    }

    /// <summary>Bumped into something sideways: back to the lane it came from.</summary>
    /// <param name="_colPos">Relative to the racer.</param>
    public void Faint(Vector3 _colPos)
    {
        ResetSpeedUp();
        ResetRoll();
        if (changing != 0)
        {
            if (changing < 0) CallRMove(1);
            else CallLMove(1);
            pCharacterEffect.CreateCollider(_colPos);
        }
        SEHCameraManage.Instance?.StartCameraShake(CameraShakeType.SpeedUp);
    }

    // Out of control

    /// <summary>Slips to a random side, turning round and round.</summary>
    public void SetSkid(bool _b)
    {
        if (m_bIsSkid == _b || (_b && m_bIsClickSpeedUp)) return;
        var free = !ReturnClick();
        m_bIsSkid = _b;
        SetSlowDownSpeed(_b);
        if (_b)
        {
            skidAngle = pModelObj?.Euler.Y ?? 0;
            skidEnd = skidAngle + SkidTurns;
            if (free) ChangeLane(RandomHelper.GetRandom(2) == 0 ? 1 : -1, 1);
        }
        else straightening = true;
    }

    void SkidLogic()
    {
        if (!m_bIsSkid) return;
        straightening = false;
        skidAngle = Math.Min(skidEnd, skidAngle + Math.Max(SkidSlow, (skidEnd - skidAngle) / skidEnd * SkidFast));
        if (skidAngle == skidEnd) SetSkid(false);
        if (pModelObj != null) pModelObj.Euler = new(0, skidAngle, 0);
    }

    public void OpenBlast()
    {
        if (m_bIsBlast || pIsPassGame || m_bIsClickSpeedUp) return;
        SetSlowDownSpeed(false);
        ResetSpeedUp();
        m_bIsBlast = true;
        blastTime = 0;
        pCharacterAnim.PlayAnim(EPlayerAnimator.Blast, 1);
        RewriteOpenBlast();
    }

    void BlastLogic()
    {
        if (!m_bIsBlast) return;
        RewriteBlastLogic();
        blastTime += StepTime;
        if (blastTime > BlastBegins && pCharacterAnim.IsPlaying("Drive")) m_bIsBlast = false;
    }

    protected virtual void RewriteOpenBlast() { }
    protected virtual void RewriteBlastLogic() { }

    // The end

    /// <summary>At the finish: rolls out.</summary>
    public virtual void PassGame()
    {
        ResetClickSpeedUp();
        pIsPassGame = true;
    }

    /// <summary>Time is over: rolls out; or it goes on after all.</summary>
    public void SetGameOver(bool _b)
    {
        if (!_b) SetBehaviorStatus(ESEHCharacterMotion.Run);
        m_bIsGameOver = _b;
    }
}
