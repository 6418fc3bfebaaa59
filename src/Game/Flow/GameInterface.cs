namespace FiveLanes.Game;

/// <summary>A routine for the boot object: it outlives pages and scenes.</summary>
public delegate IEnumerator<Wait> ParamRoutine(ParamTable? table);

/// <summary>
/// The boot object of the first scene: starts the systems, hands them every frame, and runs routines for classes that have no
/// object of their own.
/// </summary>
public sealed class GameInterface : Component
{
    public static GameInterface Instance => World.Current.Find<GameInterface>() ?? throw new InvalidOperationException("the game has not been started");

    protected override void OnCreated()
    {
        if (World.Current.Find<GameInterface>() != null)
        {
            // The first scene was entered again.
            Object.Destroy();
            return;
        }
        World.Current.SetSingle(this);
        Object.SurvivesLoads = true;
        RandomHelper.InitRandom();
        SystemManager.Instance.Initialize();
        // After the systems: while they start they see a new player's record, which can't be saved.
        RCPlayerData.Instance.Load();
    }

    protected override void Update() => SystemManager.Instance.Update(TimeManager.deltaTime);
    protected override void FixedUpdate() => SystemManager.Instance.FixedUpdate(TimeManager.fixedDeltaTime);
    protected override void LateUpdate() => SystemManager.Instance.LateUpdate(TimeManager.deltaTime);

    /// <summary>The first part runs inside this call.</summary>
    public Routine DoRoutine(ParamRoutine routine, ParamTable? table = null) => StartRoutine(routine(table));

    /// <summary>The present scene is about to go.</summary>
    public void OnLevelGoingUnload()
    {
        SystemManager.Instance.OnLevelGoingUnload();
        SEHAudioManager.Instance.StopLoops();
    }

    public void OnApplicationQuit()
    {
        GameProgram.Try(RCUILogic.Instance.PayFinishedRace);
        GameProgram.Try(() =>
        {
            var player = DataCenter.Instance.PlayerData;
            player.LandFifthActivtyGameTime += TimeManager.realtimeSinceStartup;
            player.SaveConfigData();
        });
        SystemManager.Instance.Destroy();
    }

    protected override void OnDestroyed()
    {
        // A second one, of the first scene entered again, leaves the first one's timers alone.
        if (World.Current.Find<GameInterface>() == null) TimeTool.Instance.AutoStop();
    }
}
