namespace FiveLanes.Game;

/// <summary>The game's systems, made once. They are always called in the same order.</summary>
public sealed class SystemManager : SingletonNoMono<SystemManager>
{
    readonly List<SystemBase> mSystemList = [];

    public IReadOnlyList<SystemBase> Systems => mSystemList;

    /// <summary>Makes all systems, then initialises them: the state manager already starts the first state.</summary>
    public void Initialize()
    {
        GameCommand.GetGameGlobalData();
        GameCommand.GetDLGameGlobalData();
        mSystemList.AddRange(
        [
            CfgCollectorManager.Instance, GameSpawnManager.Instance, PlayerControlManager.Instance, RenderTextureManager.Instance,
            UIManager.Instance, HeroManager.Instance, AnimalsManager.Instance, TutorialManager.Instance, GameSceneManager.Instance,
            GameStateManager.Instance, EnvironmentManager.Instance, ScreenEffectManager.Instance, QualityHelper.Instance,
            PurchaseManager.Instance, EnergyManager.Instance, EggsCountdownTime.Instance, MainAwardManager.Instance,
            InputFeedback.Instance, CoinsManager.Instance, InputManager.Instance, EffectManager.Instance, HttpRequestManager.Instance,
            TimeManager.Instance,
        ]);
        ForEach(static (system, _) => system.Init(), 0);
    }

    /// <summary>Adds a system at the end, if it isn't there yet. It isn't initialised here.</summary>
    public void AddSystemBase(SystemBase sb)
    {
        if (!mSystemList.Contains(sb)) mSystemList.Add(sb);
    }

    /// <summary>Adds a system at the beginning, or moves it there.</summary>
    public void InsertSystemBaseAtTop(SystemBase sb)
    {
        mSystemList.Remove(sb);
        mSystemList.Insert(0, sb);
    }

    public void RemoveSystemBase(SystemBase sb) => mSystemList.Remove(sb);

    public void Update(float deltaTime) => ForEach(static (system, time) => system.Update(time), deltaTime);
    public void FixedUpdate(float deltaTime) => ForEach(static (system, time) => system.FixedUpdate(time), deltaTime);
    public void LateUpdate(float deltaTime) => ForEach(static (system, time) => system.LateUpdate(time), deltaTime);

    /// <summary>The present scene is about to go; pooled objects go back when every system has heard it.</summary>
    public void OnLevelGoingUnload()
    {
        ForEach(static (system, _) => system.OnLevelGoingUnload(), 0);
        PoolsManager.Instance.ReleasePools();
    }

    public void OnLevelWasLoaded(int levelId) => ForEach(static (system, id) => system.OnLevelWasLoaded(id), levelId);

    /// <summary>
    /// The game got or lost the player's attention. Without it nothing is heard, and races and runs wait on their pause page,
    /// whose button sees it by <see cref="Shortcut.WhenLeft"/>.
    /// </summary>
    public void OnApplicationFocus(bool focus)
    {
        World.Current.HasFocus = focus;
        SEHAudioManager.Instance.MuteAllAudio(!focus);
        ForEach(static (system, focus) => system.OnApplicationFocus(focus), focus);
    }

    public bool GetApplicationFocus() => World.Current.HasFocus;

    public void Destroy()
    {
        ForEach(static (system, _) => system.Destroy(), 0);
        ClearSystemBase();
    }

    /// <summary>Forgets all systems without ending them.</summary>
    public void ClearSystemBase() => mSystemList.Clear();

    /// <summary>When a system fails, the others are called all the same.</summary>
    void ForEach<T>(Action<SystemBase, T> call, T value)
    {
        for (var i = 0; i < mSystemList.Count; i++)
        {
            try { call(mSystemList[i], value); }
            catch (Exception error) { Log.Error(mSystemList[i].GetType().Name, error); }
        }
    }
}
