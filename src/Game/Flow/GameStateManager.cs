namespace FiveLanes.Game;

/// <summary>
/// The one place through which the game changes state. <see cref="ChangeGS{T}"/> goes through a scene load and ends all that was;
/// <see cref="SwitchGS"/> stays in the scene and keeps the old state for <see cref="PopSwitchGS"/>.
/// </summary>
public sealed class GameStateManager : SystemBase
{
    /// <summary>While it is open the runner game comes first; only old records have it so.</summary>
    const int FirstGuideGroup = 1;

    /// <summary>States that wait for their scene, and those that a switch has put aside.</summary>
    readonly List<GameState> mJumpGSList = [], mSwitchGSList = [];

    public static GameStateManager Instance => World.Current.Single<GameStateManager>();

    /// <summary>Null before the first state has entered.</summary>
    public GameState? pCurrentGS { get; private set; }

    protected override void OnSystemInit()
    {
        if (Settings.Text("Runner") is { Length: > 0 } runner) BeginRunner(runner);
        else if (GuideManager.IsOpen(FirstGuideGroup)) GuideManager.Instance.StartGuide(new GuidStep1Start());
        else if (SystemCaller.Instance.GameDebug) ChangeGS<GSSetting>();
        else ChangeGS<GSMain>();
    }

    void BeginRunner(string run)
    {
        if (int.TryParse(run, out var stage))
        {
            DataCenter.Instance.PassData.curGamePass = stage;
            ChangeGS<GSGame>();
        }
        else ChangeGS<GSEndless>();
    }

    protected override void OnSystemUpdate(float deltaTime) => pCurrentGS?.Update(deltaTime);
    protected override void OnSystemFixedUpdate(float deltaTime) => pCurrentGS?.FixedUpdate(deltaTime);
    protected override void OnSystemLateUpdate(float deltaTime) => pCurrentGS?.LateUpdate(deltaTime);

    /// <summary>The turn of the next state: it starts before its scene is there.</summary>
    protected override void OnSystemLevelGoingUnload()
    {
        try
        {
            pCurrentGS?.OnLevelGoingUnload();
            pCurrentGS?.Destroy();
        }
        finally
        {
            pCurrentGS = PopGS();
            pCurrentGS?.Init();
        }
    }

    protected override void OnSystemLevelWasLoaded(int levelId) => pCurrentGS?.OnLevelWasLoaded(levelId);

    protected override void OnSystemDestroy()
    {
        foreach (var state in (GameState?[])[pCurrentGS, .. mJumpGSList, .. mSwitchGSList]) state?.Destroy();
        pCurrentGS = null;
        mJumpGSList.Clear();
        mSwitchGSList.Clear();
    }

    /// <summary>To a new state with its own scene, by way of the loading state.</summary>
    public void ChangeGS<T>() where T : GameState, new()
    {
        var loading = new GSLoading();
        PushGS(loading);
        PushGS(new T());
        loading.JumpGS();
    }

    /// <summary>To a state in the same scene; the present one is put aside.</summary>
    public void SwitchGS(GameState gs)
    {
        if (pCurrentGS != null)
        {
            pCurrentGS.Deactivity();
            mSwitchGSList.Add(pCurrentGS);
        }
        Enter(gs);
    }

    /// <summary>Back to the state that was put aside first; those after it stay aside.</summary>
    public void PopSwitchGS()
    {
        if (mSwitchGSList.Count == 0)
        {
            Logger.Error("operation Error!!!!!SwitchGSList is 0");
            return;
        }
        pCurrentGS?.Deactivity();
        var first = mSwitchGSList[0];
        mSwitchGSList.RemoveAt(0);
        Enter(first);
    }

    void Enter(GameState gs)
    {
        pCurrentGS = gs;
        gs.SwitchGS();
        gs.Activity();
    }

    /// <summary>Ends all states that were put aside.</summary>
    public void ClearSwitchGS()
    {
        foreach (var state in mSwitchGSList)
        {
            state.Deactivity();
            state.Destroy();
        }
        mSwitchGSList.Clear();
    }

    public void PushGS(GameState gs) => mJumpGSList.Add(gs);

    public GameState? PopGS()
    {
        if (mJumpGSList.Count == 0) return null;
        var first = mJumpGSList[0];
        mJumpGSList.RemoveAt(0);
        return first;
    }

    // The present state's share of a scene load

    public Routine? PreloadingRes() => pCurrentGS?.PreloadingRes();
    public Routine? PreloadingResAgain() => pCurrentGS?.PreloadingResAgain();
    public void FinishLoadingScene() => pCurrentGS?.FinishLoadingScene();

    /// <summary>Lets the next waiting state load its scene.</summary>
    public void JmpToGS() => mJumpGSList.FirstOrDefault()?.JumpGS();
}
