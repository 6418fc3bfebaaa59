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
    protected readonly Boost pad, overtake, tap, start;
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
        pad = new(() => m_characterUseData.GetSpeedUpValue(), null, ShowBoost);
        overtake = new(() => m_characterUseData.GetOvertakeValue(), () => m_characterData.fOvertakeTime, ShowBoost);
        tap = new(() => m_characterUseData.GetClickSpeedUpValue(), () => m_characterData.fClickSpeedUpTime, ShowBoost);
        start = new(() => m_characterUseData.GetBeginSpeedUpValue(), () => m_characterData.fBeginSpeedUpTime, ShowBoost);
        boosts = [pad, overtake, tap, start];
    }

    /// <summary>Any boost.</summary>
    public bool IsSpeedUp() => Array.Exists(boosts, boost => boost.IsOn);

    // Boosts

    /// <summary>On a boost strip.</summary>
    public void CallSpeedUp()
    {
        if (tap.IsOn || pad.IsOn) return;
        SetSlowDownSpeed(false);
        overtake.Switch(false);
        pad.Switch(true);
    }

    public void ResetSpeedUp() => pad.Switch(false);

    void CallOvertakeSpeedUp()
    {
        if (tap.IsOn || overtake.IsOn) return;
        pad.Switch(false);
        overtake.Switch(true);
    }

    /// <summary>At the start of the race.</summary>
    public void CallBeginSpeedUp() => start.Switch(true);

    /// <summary>The button's boost: nothing stops or slows the racer while it lasts.</summary>
    public void CallClickSpeedUp()
    {
        if (tap.IsOn || m_bIsBlast) return;
        overtake.Switch(false);
        pad.Switch(false);
        SetSlowDownSpeed(false);
        tap.Switch(true);
    }

    protected virtual void ShowBoost(Boost boost)
    {
        pCharacterAnim.PlayAnim(boost.IsOn ? EPlayerAnimator.SprintStart : EPlayerAnimator.SprintOver, 1);
        if (boost == overtake) pCharacterEffect.ActiveLittleSpeedUpEff(boost.IsOn);
        else if (boost == start) pCharacterEffect.ActiveBeginSpeedUpEff(boost.IsOn);
        else pCharacterEffect.ActiveSpeedUpEff(boost.IsOn);
    }

    // Slower

    /// <summary>On a slow strip, or in a skid.</summary>
    public void SetSlowDownSpeed(bool _b)
    {
        if (tap.IsOn || m_bIsSlowDownSpeed == _b) return;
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
        overtake.Switch(false);
        pad.Switch(false);
        m_curVelocity.Z *= m_characterUseData.GetColSlow();
    }

    /// <summary>Drove into something. It costs speed, but doesn't end the race.</summary>
    public virtual void Die(EDieType _dieType)
    {
        pCharacterEffect.CreatePhyCollider();
        if (m_bIsBlast || tap.IsOn) return;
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
        if (m_bIsSkid == _b || (_b && tap.IsOn)) return;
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
        if (m_bIsBlast || pIsPassGame || tap.IsOn) return;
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
        tap.Switch(false);
        pIsPassGame = true;
    }

    /// <summary>True: time is over and the racer rolls out. False: it goes on after all.</summary>
    public void SetGameOver(bool _b)
    {
        if (!_b) SetBehaviorStatus(ESEHCharacterMotion.Run);
        m_bIsGameOver = _b;
    }
}
