namespace FiveLanes.Game;

/// <summary>A police car cuts in towards the player once.</summary>
public sealed class PoliceCarAI : ObstacleCarAI
{
    const float StartDistance = 100;

    bool mStartControl;

    protected override void OnActive()
    {
        base.OnActive();
        mStartControl = false;
    }

    protected override void ThinkAboutMotion(float deltaTime)
    {
        if (mStartControl || !(Lead < StartDistance)) return;
        mStartControl = true;
        var player = CarManager.Instance.pHostPlayerCar!.pCarAI.pRoadChecker.pCurrentIndex;
        var side = Math.Sign(player - pRoadChecker.pCurrentIndex);
        if (side != 0) ChangeLine(side);
    }
}
