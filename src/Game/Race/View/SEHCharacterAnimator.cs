namespace FiveLanes.Game;

public enum EPlayerAnimator
{
    Idle, Drive, Run, Jump, Roll, LMove, RMove, LMoveOver, RMoveOver, Col, Die1, Die2, Die3, TurnAbout, SprintStart, SprintOver,
    End, Lost, Sec03, JumpStart, JumpOver, SpeedDown, Blast,
}

/// <summary>Turns what a racer does into clips of its model.</summary>
public sealed class SEHCharacterAnimator
{
    Animator? mAnimator;

    public void SetData(Animator? _animator) => mAnimator = _animator;

    /// <param name="_animSpeed">Counts for Run only.</param>
    public void PlayAnim(EPlayerAnimator _playeAnim, float _animSpeed) { }

    public bool IsPlaying(string _animName) => mAnimator?.State == _animName;
}
