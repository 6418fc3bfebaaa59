namespace FiveLanes.Game;

/// <summary>What a racer drove into.</summary>
public enum EDieType { Stop, Water, Fly }

// What makes a racer faster or slower, or takes control away from it.
public abstract partial class SEHCharacter
{
    // The skid: two full turns of the model, fast at first. Degrees per step
    const float SkidTurns = 720, SkidFast = 40, SkidSlow = 10;

    /// <summary>After this many seconds the clip of the throw has surely begun; before, the model still shows driving.</summary>
    const float BlastBegins = 0.1f;

    // Several may be on: the first in the array drives the racer
    readonly Boost pad, overtake, tap, start;
    readonly Boost[] boosts;

    /// <summary>A boost has ended: the racer slows down gently to its top speed.</summary>
    bool m_bIsUsedSpeedUp;

    bool m_bIsSlowDownSpeed, m_bIsSkid, m_bIsGameOver;
    float skidAngle, skidEnd;

    /// <summary>Thrown into the air; lasts until the model drives again.</summary>
    protected bool m_bIsBlast;
    float blastTime;

    /// <summary>Has reached the finish.</summary>
    public bool pIsPassGame { get; private set; }

    /// <summary>Rolls out, or stands: there is nothing to win or to lose any more, unless more time comes.</summary>
    public bool IsOver => pIsPassGame || m_bIsGameOver;

    protected SEHCharacter()
    {
        pad = new(() => m_characterUseData.GetSpeedUpValue(),
            on => ShowBoost(on, pCharacterEffect.ActiveSpeedUpEff, on ? RewriteCallSpeedUp : RewriteResetSpeedUp));
        overtake = new(() => m_characterUseData.GetOvertakeValue(),
            on => ShowBoost(on, pCharacterEffect.ActiveLittleSpeedUpEff, on ? RewriteCallOvertakeSpeedUp : RewriteResetOvertakeSpeedUp));
        tap = new(() => m_characterUseData.GetClickSpeedUpValue(),
            on => ShowBoost(on, pCharacterEffect.ActiveSpeedUpEff, on ? RewriteCallClickSpeedUp : RewriteResetClickSpeedUp));
        start = new(() => m_characterUseData.GetBeginSpeedUpValue(), on => ShowBoost(on, pCharacterEffect.ActiveBeginSpeedUpEff));
        boosts = [pad, overtake, tap, start];
    }

    // Boosts: on a strip, after overtaking, at the start, by the button

    public bool m_bIsSpeedUp => pad.IsOn;
    public bool m_bIsOvertakeSpeedUp => overtake.IsOn;
    public bool m_bIsBeginSpeedUp => start.IsOn;
    public bool m_bIsClickSpeedUp => tap.IsOn;

    /// <summary>Any boost.</summary>
    public bool IsSpeedUp() => Array.Exists(boosts, boost => boost.IsOn);

    /// <summary>On a boost strip.</summary>
    public void CallSpeedUp()
    {
        if (m_bIsClickSpeedUp || m_bIsSpeedUp) return;
        SetSlowDownSpeed(false);
        ResetOvertakeSpeedUp();
        pad.Switch(true);
    }

    public void ResetSpeedUp() => pad.Switch(false);

    /// <summary>Changed lane behind a car.</summary>
    public void CallOvertakeSpeedUp()
    {
        if (m_bIsClickSpeedUp || m_bIsOvertakeSpeedUp) return;
        ResetSpeedUp();
        overtake.Switch(true);
    }

    public void ResetOvertakeSpeedUp() => overtake.Switch(false);

    /// <summary>At the start of the race.</summary>
    public virtual void CallBeginSpeedUp() => start.Switch(true);
    public virtual void ResetBeginSpeedUp() => start.Switch(false);

    /// <summary>The button's boost: nothing stops or slows the racer while it lasts.</summary>
    public void CallClickSpeedUp()
    {
        if (m_bIsClickSpeedUp || m_bIsBlast) return;
        ResetOvertakeSpeedUp();
        ResetSpeedUp();
        SetSlowDownSpeed(false);
        tap.Switch(true);
    }

    public void ResetClickSpeedUp() => tap.Switch(false);

    /// <summary>Ends those whose time is over. A strip's boost lasts as long as the racer is on it.</summary>
    void SpeedUpLogic()
    {
        if (overtake.Step(m_characterData.fOvertakeTime)) ResetOvertakeSpeedUp();
        if (start.Step(m_characterData.fBeginSpeedUpTime)) ResetBeginSpeedUp();
        if (tap.Step(m_characterData.fClickSpeedUpTime)) ResetClickSpeedUp();
    }

    void ShowBoost(bool on, Action<bool> showEffect, Action? hook = null)
    {
        pCharacterAnim.PlayAnim(on ? EPlayerAnimator.SprintStart : EPlayerAnimator.SprintOver, 1);
        showEffect(on);
        hook?.Invoke();
    }

    protected virtual void RewriteCallSpeedUp() { }
    protected virtual void RewriteResetSpeedUp() { }
    protected virtual void RewriteCallOvertakeSpeedUp() { }
    protected virtual void RewriteResetOvertakeSpeedUp() { }
    protected virtual void RewriteCallClickSpeedUp() { }
    protected virtual void RewriteResetClickSpeedUp() { }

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

    /// <summary>Drove into something. It costs speed, but doesn't end the race.</summary>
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
        if (IsChangingLane)
        {
            if (across.Side < 0) CallRMove(1);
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

    /// <summary>True: time is over and the racer rolls out. False: it goes on after all.</summary>
    public void SetGameOver(bool _b)
    {
        if (!_b) SetBehaviorStatus(ESEHCharacterMotion.Run);
        m_bIsGameOver = _b;
    }
}
