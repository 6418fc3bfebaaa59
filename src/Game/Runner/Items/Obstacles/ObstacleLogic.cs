namespace FiveLanes.Game;

/// <summary>What an obstacle does by itself, and its hit points. It gets a new one each time it is placed.</summary>
public abstract class ObstacleLogic(XCObstacleBase obstacle) : LogicBase
{
    /// <summary>The way of a dead one, off the road, and its seconds.</summary>
    static readonly Vector3 Aside = new(18, 6, 0);
    const float AsideTime = 1.2f;

    bool mIsDead;

    public int pCurrentHP { get; protected set; } = 1;

    /// <summary>A monster's values: its row.</summary>
    protected MonsterData mData => field ??= MonsterData.dataMap.GetValueOrDefault(obstacle.mId) ?? new();

    protected bool IsActive => obstacle.pIsActive;
    protected SceneObject Thing => obstacle.Object;
    protected ClipPlayer? Clips => Thing.GetBelow<ClipPlayer>();

    /// <summary>Seconds from its death until it goes.</summary>
    protected virtual float RecycleTime => AsideTime;

    public void Injury(int hpDecrease)
    {
        if (mIsDead) return;
        pCurrentHP -= hpDecrease;
        OnInjury();
        if (pCurrentHP > 0) return;
        mIsDead = true;
        OnDead();
    }

    /// <summary>Something has come into the obstacle's volume.</summary>
    public void OnTriggerEnter(Volume other)
    {
        if (other.Object.GetAbove<Role>() != null) OnTouched();
    }

    /// <summary>The runner has run into it.</summary>
    protected virtual void OnTouched() { }
    protected virtual void OnInjury() { }
    protected virtual void OnDead() => obstacle.StartRoutine(FlyAside());

    IEnumerator<Wait> FlyAside()
    {
        var from = Thing.Position;
        for (var time = 0f; time < RecycleTime; time += TimeManager.deltaTime)
        {
            Thing.Position = from + Aside * Easing.OutQuad(time, AsideTime, 1, 0);
            yield return Wait.Tick;
        }
        obstacle.Recycle(true);
    }

    /// <summary>Who runs is nearer than this.</summary>
    protected bool SeesRole(float distance) =>
        RoleService.Instance.GetRunningRole() is { } role && Vector3.Distance(role.GetPos(), Thing.Position) < distance;

    protected static void CountKill()
    {
        var run = GameData.Instance;
        run.KillMasterNum++;
        if (GameStateManager.Instance.pCurrentGS is { pGameState: EGameState.GSBattleSpace }) run.BattleSpaceKillMasterNum++;
    }
}

/// <summary>Springs up once when the runner touches it.</summary>
public class ML_GroundStabObs(XCObstacleBase obstacle) : ObstacleLogic(obstacle)
{
    bool mIsSprung;

    protected override void OnTouched()
    {
        if (mIsSprung) return;
        mIsSprung = true;
        Clips?.Play();
        Thing.Find("Collider")?.SetActive(false);
        OnSprung();
    }

    protected virtual void OnSprung() { }
}

/// <summary>And fills the screen with smoke.</summary>
public sealed class ML_SmokeStabObs(XCObstacleBase obstacle) : ML_GroundStabObs(obstacle)
{
    protected override void OnSprung() => ScreenEffectManager.Instance.CreateScreenEffect(10001);
}

/// <summary>Once touched, the trap keeps beside the runner for a moment and then goes off.</summary>
public sealed class ML_TrapStabObsLogic(TrapStabObsBase trap) : ObstacleLogic(trap)
{
    // Seconds.
    const float UPDATE_INTERVAL = 0.1f, AimTime = 1;

    Timer? mDelayTimer;

    protected override void OnTouched()
    {
        if (mDelayTimer != null || RoleService.Instance.GetRunningRole() is not { } role) return;
        Thing.Find("Collider")?.SetActive(false);
        var side = Thing.Position.X - role.GetPos().X;
        mDelayTimer = Timer.CreateTimer(AimTime, _ => GoOff(), null);
        mDelayTimer.SetIntervalCallback(UPDATE_INTERVAL, _ =>
        {
            if (role.Alive()) Thing.Position = Thing.Position with { X = role.GetPos().X + side };
        });
    }

    void GoOff()
    {
        Clips?.Play();
        trap.TriggerDown();
    }

    protected override void OnLogicUpdate(float deltaTime) => mDelayTimer?.Update(deltaTime);
}
