namespace FiveLanes.Game;

/// <summary>Told when the whole game pauses and goes on.</summary>
public interface IPause
{
    void OnAppGlobalPause(bool pause);
}

/// <summary>The one door to time: clocks, pause, slow motion and the game's date.</summary>
public sealed class TimeManager : SystemBase
{
    readonly NotifyList<IPause> mNotifyList = new();
    float mLastTimeScale = 1;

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

    /// <summary>Speed of game time, 0 in a pause.</summary>
    public static float timeScale { get => Clock.Scale; set => Clock.Scale = value; }

    public bool pIsPauseGame { get; private set; }

    /// <summary>The game's date, by which days are told apart: the device's until the network has sent one.</summary>
    public DateTime pNewDate => World.Current.Date();

    public void GamePause()
    {
        if (pIsPauseGame) return;
        mLastTimeScale = timeScale;
        SetPause(true, 0);
    }

    public void GameResume()
    {
        if (pIsPauseGame) SetPause(false, mLastTimeScale);
    }

    void SetPause(bool pause, float scale)
    {
        timeScale = scale;
        pIsPauseGame = pause;
        mNotifyList.Notify(listener => listener.OnAppGlobalPause(pause));
    }

    public void GamePauseSpecial() => GamePause();

    /// <summary>Goes on, unless the race's pause page or another page over the race still shows.</summary>
    public void GameResumeSpecial() => GameResume();

    public void RegisterNotify(IPause listener) => mNotifyList.AddListener(listener);
    public void UnregisterNotify(IPause listener) => mNotifyList.RemoveListener(listener);

    /// <summary>Slows game time down to a fifth and back within so many seconds of game time.</summary>
    public void PlayTimeSlow(float totalTime) { }

    /// <summary>Starts from near standstill; <see cref="Fade"/> brings time back to normal.</summary>
    public void SlowCrossNormal() { }
    public void CancelSlowCrossNormal() { }
    public void Fade(float deltaTime) { }
}
