namespace FiveLanes.Game;

/// <summary>A car that loses a few coins when the player is close behind.</summary>
public sealed class BounsCarAI : ObstacleCarAI
{
    const float StartDistance = 25, CoinTime = 0.5f;
    const int MaxCoins = 3;

    /// <summary>A row of the item table.</summary>
    const int Coin = 4;

    bool mStartControl;
    float mTimePass;
    int mMaxNum;

    protected override void OnActive()
    {
        base.OnActive();
        (mStartControl, mTimePass, mMaxNum) = (false, 0, 0);
    }

    protected override void OnLogicUpdate(float deltaTime)
    {
        base.OnLogicUpdate(deltaTime);
        mStartControl |= Lead < StartDistance;
        if (!mStartControl || mMaxNum == MaxCoins || (mTimePass += deltaTime) < CoinTime) return;
        mTimePass = 0;
        mMaxNum++;
        if (CreateSectionManager.Instance.pCurrentSection?.pSection is { } road)
            road.CreateItem(new() { id = Coin, pos = Car.Position - road.Object.Position, rotate = Quaternion.Identity, scale = Vector3.One });
    }
}

/// <summary>Drives like the other traffic.</summary>
public sealed class BonusScoreCarAI : ObstacleCarAI;
