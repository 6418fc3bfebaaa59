namespace FiveLanes.Game;

/// <summary>What an obstacle does by itself, and its hit points. It gets a new one each time it is placed.</summary>
public abstract class ObstacleLogic(XCObstacleBase obstacle) : ThingLogic<XCObstacleBase>(obstacle)
{
    /// <summary>How a dead obstacle flies off the road, and for how many seconds.</summary>
    static readonly Vector3 Aside = new(18, 6, 0);
    const float AsideTime = 1.2f;

    bool mIsDead;

    public int pCurrentHP { get; protected set; } = 1;

    /// <summary>The row with a monster's values.</summary>
    protected MonsterData mData => field ??= MonsterData.dataMap.GetValueOrDefault(Owner.mId) ?? new();

    protected bool IsActive => Owner.pIsActive;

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
    protected virtual void OnDead() => Owner.StartRoutine(FlyAside());

    IEnumerator<Wait> FlyAside()
    {
        var from = Thing.Position;
        for (var time = 0f; time < RecycleTime; time += TimeManager.deltaTime)
        {
            Thing.Position = from + Aside * Easing.OutQuad(time, AsideTime, 1, 0);
            yield return Wait.Tick;
        }
        Owner.Recycle(true);
    }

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

/// <summary>The same, and it fills the screen with smoke.</summary>
public sealed class ML_SmokeStabObs(XCObstacleBase obstacle) : ML_GroundStabObs(obstacle)
{
    protected override void OnSprung() => ScreenEffectManager.Instance.CreateScreenEffect(10001);
}

/// <summary>Once touched, the trap keeps beside the runner for a moment and then goes off.</summary>
public sealed class ML_TrapStabObsLogic(TrapStabObsBase trap) : ObstacleLogic(trap)
{
    /// <summary>Seconds.</summary>
    const float AimTime = 1;

    /// <summary>The role it aims at, and its distance beside it.</summary>
    Role? mTarget;
    float mSide;

    bool mIsOver;

    protected override void OnTouched()
    {
        if (mTarget != null || RoleService.Instance.GetRunningRole() is not { } role) return;
        Thing.Find("Collider")?.SetActive(false);
        (mTarget, mSide) = (role, Thing.Position.X - role.GetPos().X);
        Do();
    }

    protected override void OnLogicUpdate(float deltaTime)
    {
        base.OnLogicUpdate(deltaTime);
        if (mTarget == null || mIsOver) return;
        if (mTarget.Alive()) Thing.Position = Thing.Position with { X = mTarget.GetPos().X + mSide };
        if (mTimePass < AimTime) return;
        mIsOver = true;
        Clips?.Play();
        trap.TriggerDown();
    }
}
