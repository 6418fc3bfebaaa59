namespace FiveLanes.Game;

public enum EMonsterBehaviour { Stand, RunAway, DropObstacle }

/// <summary>A monster ahead of the runner, who strikes it down by himself when he comes near enough in its lane.</summary>
public class MonsterBase : XCObstacleBase
{
    /// <summary>Half the width in which the runner reaches it.</summary>
    const float AttackWidth = 0.5f;

    public EMonsterBehaviour mBehaviour;

    /// <summary>Units a second.</summary>
    public float mRunSpeed;

    /// <summary>Squared distance to the runner at which it begins to act.</summary>
    public float mPlayActionDistance = 100;

    /// <summary>Seconds of running before it throws something.</summary>
    public float mDropItemInterval = 3;

    /// <summary>How far along the road the runner reaches.</summary>
    public float mReadyAttackDis = 7;

    /// <summary>Seconds from the blow to its fall.</summary>
    public float mFlyAwayDelay = 0.2f;

    DLMonsterLogic? mMonsterLogic;

    public MonsterBase() => pItemType = EItemType.Monster;

    protected override void OnInit()
    {
        base.OnInit();
        mWarningEffect?.SetActive(false);
        mMonsterLogic = mBehaviour switch
        {
            EMonsterBehaviour.RunAway => new DLML_RunAway(),
            EMonsterBehaviour.DropObstacle => new DLML_DropObstacle(),
            _ => new DLML_Stand(),
        };
        mMonsterLogic.AttachMonster(this);
        mMonsterLogic.Init();
        mMonsterLogic.Active();
    }

    protected override void OnItemUpdate(float deltaTime) => mMonsterLogic?.Update(deltaTime);

    protected override void OnRecycle()
    {
        base.OnRecycle();
        mMonsterLogic?.Destroy();
        mMonsterLogic = null;
        MonsterManager.Instance.UnregisterMonster(this);
    }

    protected override void OnGetItem(Vector3 deltaDis)
    {
        var isInReach = mMonsterLogic?.UpdateDistance(Math.Abs(deltaDis.Z), mReadyAttackDis) == true && Math.Abs(deltaDis.X) < AttackWidth;
        if (!mIsActive || !isInReach) return;
        RoleService.Instance.GetRunningRole()?.Attack();
        mIsActive = false;
        ObstacleLogic.CountKill();
        StartRoutine(WaitForAttack());
    }

    IEnumerator<Wait> WaitForAttack()
    {
        yield return Wait.Seconds(mFlyAwayDelay);
        mMonsterLogic?.OnDead();
        ShowPerfect();
        FlyAway();
    }

    public override void FlyAway()
    {
        base.FlyAway();
        if (mId switch { 101 => AudioNameDef.lvguai, 102 => AudioNameDef.hongguai, 103 => AudioNameDef.huangguai, _ => null } is { } voice) PlaySound(voice);
    }

    /// <summary>Shows a warning that stays until the monster goes. Each call starts it again.</summary>
    public void ShowWarnningEffect()
    {
        mWarningEffect?.SetActive(true);
        mWarningEffect?.GetBelow<Particles>()?.Restart();
    }
}

public sealed class StandMonster : MonsterBase;
