namespace FiveLanes.Game;

/// <summary>
/// One number for the device, kept in the settings. At the first start it is guessed; the first 15 seconds of a race or stage
/// raise it when pictures come slowly.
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

/// <summary>Guesses the quality number from what the device has.</summary>
public static class ExtremeChecker
{
    /// <summary>A level is reached when the score is above its value times the weight of the screen.</summary>
    static readonly int[] Levels = [30, 80, 130, 200, 320, 500];

    /// <summary>This device, taken for a desktop with a graphics card: shaders of level 35, 2 GB, a full HD screen.</summary>
    public static int AutoChooseQualityLevel() => AutoChooseQualityLevel(35, Environment.ProcessorCount, 2048, 1920, 1080);

    public static int AutoChooseQualityLevel(int shaders, int processors, int graphicsMemory, int width, int height)
    {
        var score = shaders switch { < 10 => 1000, < 20 => 1300, < 30 => 2000, _ => 3000 };
        score *= processors switch { >= 6 => 3, >= 3 => 2, _ => 1 };
        if (graphicsMemory >= 512) score *= 2;
        else if (graphicsMemory <= 128) score /= 2;
        var screen = (width * height + 120000) * 0.00003f;
        var level = 0;
        while (level < Levels.Length && score > screen * Levels[level]) level++;
        return level;
    }
}
