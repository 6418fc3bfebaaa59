namespace FiveLanes.Game;

/// <summary>A monster beside the road. It goes through steps, each with a clip; some move it too.</summary>
public abstract class AniMonsterBase : AniBase
{
    protected readonly Dictionary<string, SimpleAnimatorBase> AnimationDic = [];
    protected readonly List<MonIntellAction> MonIntellIdleList = [], MonIntellAttackList = [];

    protected MonState mMonState;

    /// <summary>Seconds of the present step, and its length.</summary>
    protected float curTime, maxTime;

    /// <summary>Direction of the present step, or the angles that it turns to.</summary>
    protected Vector3 mVector;

    SimpleAnimatorBase? CurAnimation;

    protected Animator? ColliderAnimator => Object.Children[0].Children.FirstOrDefault()?.Get<Animator>();

    public override void Init()
    {
        base.Init();
        CurAnimation = null;
        SetState(MonState.None);
    }

    protected void SetState(MonState state) => (mMonState, curTime, maxTime) = (state, 0, 0);

    /// <summary>Back to its idle routine.</summary>
    protected void ChangeToIdle() => SetState(MonState.Idle);

    /// <summary>Starts a step of a routine.</summary>
    protected void Animation_ScriptEXE(MonIntellAction _monIntellAction)
    {
        curTime = 0;
        var (clip, state) = _monIntellAction.Type switch
        {
            MonEditor.Attack1 => ("Attack_1", mMonState),
            MonEditor.Attack2 => ("Attack_2", mMonState),
            MonEditor.Attack3 => ("Attack_3", mMonState),
            MonEditor.BeHit => ("Behit", mMonState),
            MonEditor.Die => ("Die", mMonState),
            MonEditor.Taunt => ("Taunt", mMonState),
            MonEditor.Stand => ("Stand", mMonState),
            MonEditor.CloseTo => ("Stand", MonState.CloseTo),
            MonEditor.KeepAway => ("Stand", MonState.KeepAway),
            MonEditor.MoveAttack => ("Stand", MonState.MoveAttack),
            MonEditor.MoveIdle => ("Stand", MonState.MoveIdle),
            MonEditor.RotationIdle => ("Stand", MonState.RotationIdle),
            _ => ("", mMonState),
        };
        if (clip == "") return;
        (mMonState, mVector) = (state, _monIntellAction.V3);
        maxTime = ChangeAnimationTime(clip, _monIntellAction.Time);
    }

    /// <returns>Seconds of the clip, or _time if that is more; 0 for a clip that it doesn't have.</returns>
    protected float ChangeAnimationTime(string _action, float _time) =>
        AnimationDic.TryGetValue(_action, out var animation) ? Math.Max(ChangeStateAnimation(animation), _time) : 0;

    /// <summary>Plays a clip that belongs to no routine; the present step lasts as long.</summary>
    protected void Animation_EXE(string _type, float _typeTime) => (curTime, maxTime) = (0, ChangeAnimationTime(_type, _typeTime));

    /// <returns>Seconds of its clip.</returns>
    protected float ChangeStateAnimation(SimpleAnimatorBase animation)
    {
        CurAnimation?.Exit();
        CurAnimation = animation;
        animation.Enter();
        return animation.GetLength();
    }

    // Ways to move in a step: with the eye on a target, in its own axes or in the world's, or without one

    protected void MoveActionToTarget(Vector3 _targetPos, float _speed, Vector3 _dir)
    {
        Object.LookAt(_targetPos);
        MoveActionWithDirVectorNoTarget(_speed, Vector3.Transform(_dir, Object.Rotation));
    }

    protected void MoveActionWithDirVector(Vector3 _targetPos, float _speed, Vector3 _dir)
    {
        Object.LookAt(_targetPos);
        MoveActionWithDirVectorNoTarget(_speed, _dir);
    }

    protected void MoveActionWithDirVectorNoTarget(float _speed, Vector3 _dir) => Object.Position += _dir * _speed * TimeManager.deltaTime;

    protected void RotationWithAngle(Vector3 angle) => Object.Euler = angle;
}
