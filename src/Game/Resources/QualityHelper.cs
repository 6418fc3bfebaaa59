namespace FiveLanes.Game;

/// <summary>
/// One number for the device, kept in the settings. At the first start it is guessed; the first 15 seconds of a race or stage
/// raise it when pictures come slowly. Only <see cref="ShowFPS"/> shows it; pictures don't depend on it.
/// </summary>
public sealed class QualityHelper : SystemBase
{
    const float DETECT_TIME = 15;

    bool mStartCheck;
    float mTimePass;

    /// <summary>Drawn in races, and all until the last tick.</summary>
    long mRacePictures, mPictures;

    public static QualityHelper Instance => World.Current.Single<QualityHelper>();

    public int pCurrentQuality { get; private set; }

    static PlayerData Player => DataCenter.Instance.PlayerData;

    protected override void OnSystemInit()
    {
        var chosen = SystemConfig.Instance.QualityLevel;
        mStartCheck = chosen == -1;
        pCurrentQuality = mStartCheck ? ExtremeChecker.AutoChooseQualityLevel() : chosen;
    }

    protected override void OnSystemLateUpdate(float deltaTime)
    {
        var drawn = World.Current.Pictures - mPictures;
        mPictures += drawn;
        if (!mStartCheck || GameStateManager.Instance.pCurrentGS?.pGameState != EGameState.GSGame) return;
        mRacePictures += drawn;
        mTimePass += deltaTime;
        if (mTimePass < DETECT_TIME) return;
        mStartCheck = false;
        pCurrentQuality += (mRacePictures / DETECT_TIME) switch { < 17.5f => 2, <= 22.5f => 1, _ => 0 };
        Player.QualityLevel = pCurrentQuality;
        Player.SaveConfigData();
    }
}
