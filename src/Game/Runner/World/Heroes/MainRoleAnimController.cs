namespace FiveLanes.Game;

/// <summary>Moves a role along its road: ground, jumps, lanes, falls and the way back; and lets it win.</summary>
public sealed class MainRoleAnimController : AnimBaseController
{
    /// <summary>The ray for ground begins this far above the feet, in case they are a little below the ground.</summary>
    const float ProbeHeight = 0.05f;
    const float DeepestGround = 1000;

    /// <summary>Closer to the ground than this counts as standing on it.</summary>
    const float StandHeight = 0.35f;

    /// <summary>A high jump that rises slower than this has reached its top.</summary>
    const float SlowRise = 0.7f;

    const float SafePlaceReach = 1;

    /// <summary>Falling off the road costs more life than anybody has.</summary>
    const int FallHurt = 100;

    /// <summary>Seconds since the change of lane began.</summary>
    public float MoveTime { get; set; }

    public override void Enter(Role role)
    {
        base.Enter(role);
        Add(AnimationDef.DashFSM, new DashFSM());
        Add(AnimationDef.FlyFSM, new FlyFSM());
        Add(AnimationDef.TurnLeftFSM, new TurnLeftFSM());
        Add(AnimationDef.TurnRightFSM, new TurnRightFSM());
        Add(AnimationDef.DownFSM, new DownFSM());
        Add(AnimationDef.ShowFSM, new ShowFSM());
        Add(AnimationDef.RebornFSM, new RebornFSM());
        Add(AnimationDef.HeadBackFSM, new HeadBackFSM());
        Add(AnimationDef.HeadBack2FSM, new HeadBack2FSM());
        Add(AnimationDef.Bed1, new Bed1FSM(role));
        Add(AnimationDef.Bed2, new Bed2FSM(role));
        Add(AnimationDef.FlyLeftFSM, new FlyLeftFSM());
        Add(AnimationDef.FlyRightFSM, new FlyRightFSM());
    }

    public override void Execute(float deltaTime)
    {
        if (GameStateManager.Instance.pCurrentGS is GSGame) Run.CalDistance(PlayerRole.GetPos().Z);
        if (PlayerRole.isRebroningGoToRoad)
        {
            GoToRoad(deltaTime);
            return;
        }
        if (Run.IsSpringUp && moveDelta.Y <= SlowRise && PlayerRole.pCurAnimState == EnumDataDef.AnimState.bed1) Bed2();
        if (FallsOffRoad()) Fall();
        else if (Run.CurHp >= 1) Move(deltaTime);
    }

    void GoToRoad(float deltaTime)
    {
        PlayerRole.SetPos(Misc.MoveToPosition(PlayerRole.GetPos(), PlayerRole.rebornSafePos, deltaTime));
        if (Vector3.Distance(PlayerRole.GetPos(), PlayerRole.rebornSafePos) >= SafePlaceReach) return;
        Reborn();
        AnimationDic[AnimationDef.RebornFSM].Exit();
        PlayerRole.ResetChecker();
        PlayerRole.isRebroningGoToRoad = false;
        Role.PlaySound(AudioNameDef.fuhuo);
    }

    bool FallsOffRoad() => Role.Space?.pCurrentSection?.pSection?.mDeadPosition is { } depth && PlayerRole.GetPos().Y < depth.Position.Y;

    void Fall()
    {
        Run.DeadType = EnumDataDef.DeadType.OutOfRoadDead;
        if (Run.IsShield)
        {
            PlayerRole.CheckStateAndRemove();
            PlayerRole.Reborn();
        }
        else if (Run.DashTime > 0)
        {
            PlayerRole.CheckStateAndRemove();
            PlayerRole.DeDash();
            RoleService.Instance.GetRunningRole()?.Reborn();
        }
        else Run.MinusHp(FallHurt);
    }

    void Move(float deltaTime)
    {
        var feet = PlayerRole.GetPos();
        pGroundHit = Rays.First(feet + ProbeHeight * Vector3.UnitY, -Vector3.UnitY, DeepestGround, 1 << Mover.Ground, PlayerRole.Object);
        var height = pGroundHit?.Distance - ProbeHeight ?? float.MaxValue;
        var lands = height <= StandHeight && moveDelta.Y <= 0;
        if (height > StandHeight) moveDelta.Y -= PlayerRole.Gravity * deltaTime;
        else if (lands) Land();
        if (CharacterCon == null) return;

        moveDelta.Z = PlayerRole.pCurSpeed;
        ChangeLane(deltaTime);
        var way = moveDelta * deltaTime;
        // Lands exactly on the ground.
        if (lands) way.Y = -height;
        CharacterCon.Move(way);
    }

    void Land()
    {
        if (PlayerRole.JumpCount > 0)
        {
            PlayerRole.JumpCount = 0;
            PlayerRole.pCurAnimState = EnumDataDef.AnimState.Run;
            AnimationDic[AnimationDef.Jump1FSM].Exit();
            Role.PlaySound(AudioNameDef.luodi);
        }
        moveDelta.Y = 0;
        if (!Run.IsSpringUp) return;
        Run.IsSpringUp = false;
        AnimationDic[AnimationDef.Bed2].Exit();
    }

    void ChangeLane(float deltaTime)
    {
        if (PlayerRole.ChangerSide == 0) return;
        MoveTime += deltaTime;
        var place = PlayerRole.GetPos();
        place.X = float.Lerp(place.X, Run.ChangeSideX, Math.Min(MoveTime / RoadDefine.ROAD_CHANGE_LINE_TIME, 1));
        PlayerRole.SetPos(place);
        if (place.X != Run.ChangeSideX) return;
        PlayerRole.ChangerSide = 0;
        MoveTime = 0;
    }

    public override void Win()
    {
        base.Win();
        PlayerControlManager.Instance.SetControllable(false);
        PlayerRole.StartRoutine(DelayShowWin());
    }

    /// <summary>He looks back at the player, then the result comes.</summary>
    IEnumerator<Wait> DelayShowWin()
    {
        Role.PlaySound(AudioNameDef.shengli);
        yield return Wait.Seconds(0.5f);
        BackHead2();
        yield return Wait.Seconds(1.5f);
        BackHead1();
        yield return Wait.Seconds(1);
        if (UIBoxBase.Open<DLVictoryPanel>() != null)
        {
            PlayerRole.RoleAnimator?.Speed = 0;
            Run.WinStop = true;
        }
        AudioManager.Instance.StopAllAudio();
        Role.PlaySound(AudioNameDef.jiesuan, loop: true);
    }
}
