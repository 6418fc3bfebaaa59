namespace FiveLanes.Game;

/// <summary>Goes off at the first touch.</summary>
public class ML_FireInHole : ObstacleLogic
{
    protected override void OnLogicInit()
    {
        base.OnLogicInit();
        mStabState = EStabState.Attack;
    }

    protected override void OnTouched()
    {
        if (mStabState != EStabState.Attack) return;
        mStabState = EStabState.End;
        OnStab();
    }

    protected virtual void OnStab()
    {
        Clips?.Play();
        SwitchCollider(false);
    }
}

/// <summary>Fills the screen with smoke, too.</summary>
public sealed class ML_SmokeStabObs : ML_FireInHole
{
    const uint Smoke = 10001;

    protected override void OnStab()
    {
        base.OnStab();
        ScreenEffectManager.Instance.CreateScreenEffect(Smoke);
    }
}

/// <summary>Springs up at the first touch, and is through with the second.</summary>
public sealed class ML_GroundStabObs : ObstacleLogic
{
    protected override void OnTouched()
    {
        if (mStabState != EStabState.None)
        {
            mStabState = EStabState.End;
            return;
        }
        mStabState = EStabState.Attack;
        Clips?.Play();
        SwitchCollider(false);
    }
}
