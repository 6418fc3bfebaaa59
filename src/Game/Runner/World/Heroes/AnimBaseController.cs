namespace FiveLanes.Game;

/// <summary>The actions of a role in a run, such as jumping or being hit. Each one enters the state that shows it.</summary>
public abstract class AnimBaseController
{
    const uint WinEffect = 10002;
    const string Bump = "10004";

    /// <summary>The states by their names.</summary>
    protected readonly Dictionary<string, AnimationBase> AnimationDic = [];

    AnimationBase? CurAnimation;

    protected Role PlayerRole { get; private set; } = null!;

    /// <summary>Moves the role.</summary>
    public Mover? CharacterCon { get; set; }

    /// <summary>The ground straight below.</summary>
    public RayHit? pGroundHit { get; protected set; }
    public bool IsGrounded => pGroundHit != null;

    /// <summary>Units a second.</summary>
    public Vector3 moveDelta;

    protected static GameData Run => GameData.Instance;

    /// <summary>Begins with a role. Each controller adds the states that it needs.</summary>
    public virtual void Enter(Role role)
    {
        PlayerRole = role;
        role.JumpCount = 0;
        Add(AnimationDef.AttackFSM, new AttackFSM());
        Add(AnimationDef.BehitFSM, new XCBehitFSM());
        Add(AnimationDef.Jump1FSM, new Jump1FSM());
        Add(AnimationDef.LoseFSM, new LoseFSM());
        Add(AnimationDef.RunFSM, new RunFSM());
        Add(AnimationDef.WinFSM, new WinFSM());
    }

    protected void Add(string name, AnimationBase state)
    {
        state.SetAnimator(PlayerRole.RoleAnimator);
        AnimationDic[name] = state;
    }

    /// <summary>Called in each tick.</summary>
    public virtual void Execute(float deltaTime) { }

    /// <summary>Forgets the states: the role keeps its pose, whatever is asked of it.</summary>
    public void Exit() => AnimationDic.Clear();

    protected void ChangeStateAnim(string name)
    {
        if (!AnimationDic.TryGetValue(name, out var next)) return;
        CurAnimation?.Exit();
        CurAnimation = next;
        next.Enter();
    }

    public void RunOn() => ChangeStateAnim(AnimationDef.RunFSM);
    public void Attack() => ChangeStateAnim(AnimationDef.AttackFSM);
    public void Down() => ChangeStateAnim(AnimationDef.DownFSM);
    public void TurnLeft() => ChangeStateAnim(AnimationDef.TurnLeftFSM);
    public void TurnRight() => ChangeStateAnim(AnimationDef.TurnRightFSM);
    public void Fly() => ChangeStateAnim(AnimationDef.FlyFSM);
    public void FlyLeft() => ChangeStateAnim(AnimationDef.FlyLeftFSM);
    public void FlyRight() => ChangeStateAnim(AnimationDef.FlyRightFSM);
    public void Lose() => ChangeStateAnim(AnimationDef.LoseFSM);
    public void Show() => ChangeStateAnim(AnimationDef.ShowFSM);
    public void PlayRebornAnim() => ChangeStateAnim(AnimationDef.RebornFSM);
    public virtual void Win() => ScreenEffectManager.Instance.CreateScreenEffect(WinEffect);

    /// <summary>Jumps; also in the air, as many times in a row as the role can.</summary>
    public void Jump()
    {
        if (PlayerRole.JumpCount >= PlayerRole.JumpValueYDic.Count) return;
        if (PlayerRole.JumpCount++ == 0)
        {
            ChangeStateAnim(AnimationDef.Jump1FSM);
            Run.SingleJumprNum++;
        }
        moveDelta.Y = PlayerRole.JumpSpeed;
    }

    /// <summary>A trampoline throws the role up.</summary>
    public void Bed1()
    {
        moveDelta.Y = PlayerRole.JumpSpeed;
        DashBed1();
    }

    /// <summary>The same during a dash.</summary>
    public void DashBed1()
    {
        PlayerRole.pCurAnimState = EnumDataDef.AnimState.bed1;
        ChangeStateAnim(AnimationDef.Bed1);
    }

    /// <summary>Comes down from the trampoline's throw.</summary>
    public void Bed2()
    {
        PlayerRole.pCurAnimState = EnumDataDef.AnimState.bed2;
        ChangeStateAnim(AnimationDef.Bed2);
    }

    /// <summary>Hits an obstacle. A shield, a dash or a hit just before protects the role.</summary>
    public void TouchObstacle(bool beHit, int hp)
    {
        if (!beHit) return;
        EffectManager.Instance.PlayEffect(PlayerRole.Object, Bump, false, true);
        if (Run.IsShield)
        {
            PlayerRole.CancelShield();
            return;
        }
        if (Run.DashTime > 0 || PlayerRole.pIsInvincible) return;
        Run.DeadType = EnumDataDef.DeadType.HpLessDead;
        if (!Run.MinusHp(hp)) PlayerRole.Behit();
        Behit();
    }

    public void Behit()
    {
        if (Run.IsLose) return;
        Role.PlaySound(AudioNameDef.hurt);
        PlayerRole.pCurAnimState = EnumDataDef.AnimState.Behit;
        ChangeStateAnim(AnimationDef.BehitFSM);
    }

    public void Reborn()
    {
        Role.PlaySound(AudioNameDef.alive);
        Run.Revive();
    }

    public void DeadOnRoadReborn()
    {
        Reborn();
        RunOn();
    }

    public void BackHead()
    {
        if (RandomHelper.GetRandom(1000) < 501) BackHead2();
        else BackHead1();
    }

    public void BackHead1() => LookBack(AnimationDef.HeadBackFSM);
    public void BackHead2() => LookBack(AnimationDef.HeadBack2FSM);

    void LookBack(string state)
    {
        if (!Run.IsSpringUp) ChangeStateAnim(state);
    }
}
