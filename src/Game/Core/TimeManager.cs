namespace FiveLanes.Game;

/// <summary>Told when the whole game pauses and goes on.</summary>
public interface IPause
{
    void OnAppGlobalPause(bool pause);
}

/// <summary>The one door to time: clocks, pause, slow motion and the game's date.</summary>
public sealed class TimeManager : SystemBase, IUpdateRealTime
{
    const float SlowestScale = 0.2f;

    /// <summary>No faster is as good as a pause.</summary>
    const float Standstill = 0.01f;

    // The fade from there to normal: its speed, and where it has arrived.
    const float FadeSpeed = 5, FadeEnd = 0.9f;

    readonly NotifyList<IPause> mNotifyList = new();

    /// <summary>Scale to go back to after a pause; during a fade also its present value.</summary>
    float mLastTimeScale = 1;

    float mTimePass, mTotalTime;
    bool mPlayTimeAnim, mIsFade;

    float mLevelLoaded;

    public static TimeManager Instance => World.Current.Single<TimeManager>();

    static Clock Clock => World.Current.Clock;

    // Game time stands still in a pause, the unscaled one never does.
    public static float time => (float)Clock.Now;
    public static float deltaTime => Clock.Delta;
    public static float unscaledTime => (float)Clock.RealNow;
    public static float unscaledDeltaTime => Clock.RealDelta;
    public static float fixedDeltaTime => Clock.StepTime;
    public static float realtimeSinceStartup => (float)Clock.RealNow;
    public static int frameCount => (int)Clock.Ticks;

    /// <summary>Game time in the present scene.</summary>
    public static float timeSinceLevelLoad => time - Instance.mLevelLoaded;

    /// <summary>Speed of game time, 0 in a pause.</summary>
    public static float timeScale { get => Clock.Scale; set => Clock.Scale = value; }

    public bool pIsPauseGame { get; private set; }

    public DateTime pNewDate => GameDate.Instance.Now;

    protected override void OnSystemInit()
    {
        RCUILogic.Instance.RegisterNotifyNetTime(this);
        RCUILogic.Instance.SetRealTime();
    }

    protected override void OnSystemDestroy() => RCUILogic.Instance.UnRegisterNotifyNetTime(this);

    /// <summary>Each scene begins at normal speed, however the last one was left.</summary>
    protected override void OnSystemLevelGoingUnload()
    {
        GameResume();
        mPlayTimeAnim = mIsFade = false;
        timeScale = 1;
    }

    protected override void OnSystemLevelWasLoaded(int levelId) => mLevelLoaded = time;

    public void UpdateRealTime(DateTime nowTime) => GameDate.Instance.SetRight(nowTime);

    public void GamePause()
    {
        if (pIsPauseGame) return;
        mLastTimeScale = timeScale;
        SetPause(true, 0);
    }

    /// <summary>Goes on after any number of pauses.</summary>
    public void GameResume()
    {
        if (pIsPauseGame) SetPause(false, mLastTimeScale);
    }

    void SetPause(bool pause, float scale)
    {
        timeScale = scale;
        pIsPauseGame = pause;
        NotifyGamePause(pause);
        if (!GameSceneManager.InRace || SEHCharacterManager.Instance.pPlayer?.pCharacterSkill is not { } skill) return;
        if (pause) skill.StopSkill();
        else skill.ResumeSkill();
    }

    public void GamePauseSpecial() => GamePause();

    /// <summary>For pages over a race: the last one that closes lets the game go on, the pause page by its own button.</summary>
    public void GameResumeSpecial()
    {
        var ui = UIManager.Instance;
        if (GameSceneManager.InRace && (ui.pNormalList.Any(page => page is PausingPage) || ui.IsShown<CMGiftPanel>() || ui.IsShown<CMGetPanel>()
            || ui.IsShown<CMTipPanel>() || ui.IsShown<CMRebornPanel>() || ui.GetUIPage<CMGamePanel>() is { pIsResuming: true })) return;
        GameResume();
    }

    public void NotifyGamePause(bool pause) => mNotifyList.Notify(listener => listener.OnAppGlobalPause(pause));
    public void RegisterNotify(IPause listener) => mNotifyList.AddListener(listener);
    public void UnregisterNotify(IPause listener) => mNotifyList.RemoveListener(listener);

    /// <summary>Slows game time down to a fifth and back within so many seconds of game time.</summary>
    public void PlayTimeSlow(float totalTime)
    {
        mPlayTimeAnim = true;
        mTimePass = 0;
        mTotalTime = totalTime;
    }

    protected override void OnSystemLateUpdate(float deltaTime)
    {
        if (SystemCaller.Instance.GameDebug) ReadDebugKeys();
        if (!mPlayTimeAnim || timeScale <= Standstill) return;
        mTimePass += deltaTime;
        // A parabola with its lowest point in the middle.
        var way = float.Lerp(-1, 1, Math.Min(mTimePass / mTotalTime, 1));
        timeScale = Math.Clamp(way * way, SlowestScale, 1);
        mPlayTimeAnim = mTimePass < mTotalTime;
    }

    static void ReadDebugKeys()
    {
        if (World.Current.Keys.IsHeld(Key.T)) timeScale += 0.1f;
        if (World.Current.Keys.IsHeld(Key.R)) timeScale = 1;
    }

    /// <summary>Starts from near standstill; the owner's <see cref="Fade"/> brings time back to normal.</summary>
    public void SlowCrossNormal()
    {
        if (mIsFade) return;
        mIsFade = true;
        timeScale = mLastTimeScale = Standstill;
    }

    public void Fade(float deltaTime)
    {
        if (!mIsFade || pIsPauseGame) return;
        mLastTimeScale = float.Lerp(mLastTimeScale, 1, Math.Clamp(deltaTime * FadeSpeed, 0, 1));
        mIsFade = mLastTimeScale < FadeEnd;
        timeScale = mIsFade ? mLastTimeScale : 1;
    }

    /// <summary>Leaves the present speed; a later resume brings back the normal one.</summary>
    public void CancelSlowCrossNormal()
    {
        if (!mIsFade) return;
        mIsFade = false;
        mLastTimeScale = 1;
    }
}
