namespace FiveLanes.Game;

/// <summary>What only a phone can do.</summary>
public interface IPhone
{
    void PlayFullVideo();
    void PlayRewardVideo();
    bool IsNeedLoadSplash();
    void ShowToast(string text);
    void Vibrate(long milliseconds);
    void StopVibrate();

    /// <summary>Begins to count how the game is used.</summary>
    void StartAnalysis(string appKey, string channel);
    void Count(string what, string label);
}

/// <summary>Adverts, vibration and short notes, where the game runs on a phone. Elsewhere nothing happens.</summary>
public sealed class VentuSdk : Component
{
    /// <summary>Seconds of game time between adverts.</summary>
    const float RewardPause = 180, FullPause = 60;

    /// <summary>The server's answer that ends all adverts.</summary>
    const int AdvertsOff = 99;

    float time_last_load_video_time, last_interstitial_time;
    bool isShowGameAd = true;
    Action? videoComplete;

    public static VentuSdk? Instance => World.Current.Find<VentuSdk>();

    /// <summary>None on a desktop.</summary>
    public IPhone? Phone { get; set; }

    public bool IsVieoReady { get; private set; }

    protected override void OnCreated()
    {
        if (Instance.Alive())
        {
            Object.Destroy();
            return;
        }
        World.Current.SetSingle(this);
        Object.Name = nameof(VentuSdk);
        Object.SurvivesLoads = true;
    }

    protected override void OnStart()
    {
        if (Phone == null) return;
        Phone.StartAnalysis(Settings.Text("AnalysisKey"), Settings.Text("AnalysisChannel"));
        if (Servers.Find(Servers.Adverts) is { } server) StartRoutine(AskAdverts(server));
    }

    IEnumerator<Wait> AskAdverts(string server)
    {
        using var transfer = Transfer.Get($"{server}/game/getAdEnable/{Uri.EscapeDataString(Settings.Text("AdvertGameId"))}");
        while (!transfer.IsDone) yield return Wait.Tick;
        if (int.TryParse(transfer.Text, out var answer) && answer == AdvertsOff) isShowGameAd = false;
    }

    public void PlayFullVideo()
    {
        if (isShowGameAd) Phone?.PlayFullVideo();
    }

    public void PlayRewardVideo()
    {
        if (isShowGameAd) Phone?.PlayRewardVideo();
    }

    /// <param name="watched">Called once, when the player has seen it.</param>
    public void PlayVideo(Action watched)
    {
        if (!isShowGameAd || Phone == null) return;
        videoComplete = watched;
        PlayRewardVideo();
    }

    /// <summary>The same, but only now and then.</summary>
    public void PlayVideoTime(Action watched)
    {
        if (time_last_load_video_time != 0 && TimeManager.time - time_last_load_video_time < RewardPause) return;
        time_last_load_video_time = TimeManager.time;
        PlayVideo(watched);
    }

    /// <summary>An advert between two pages, now and then.</summary>
    public void ShowInterstitial()
    {
        if (TimeManager.time - last_interstitial_time < FullPause) return;
        last_interstitial_time = TimeManager.time;
        PlayFullVideo();
    }

    /// <summary>None is loaded ahead.</summary>
    public bool IsFullVideoReady() => false;

    public bool IsNeedPopAd() => Phone?.IsNeedLoadSplash() ?? false;
    public void showToast(string text) => Phone?.ShowToast(text);
    public void TestVideoComplete() => showToast("WatchVideoSuccess event run");
    public void PlayVibrate(long milliseconds) => Phone?.Vibrate(milliseconds);
    public void StopVibrate() => Phone?.StopVibrate();

    // The phone's answers

    internal void VideoIsReady() => IsVieoReady = true;

    internal void WatchVideoSuccess()
    {
        var watched = videoComplete;
        if (watched == null) return;
        videoComplete = null;
        watched();
        Phone?.Count("kanshipin", watched.Method.Name);
    }
}
