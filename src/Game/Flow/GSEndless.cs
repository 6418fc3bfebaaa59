namespace FiveLanes.Game;

/// <summary>The runner's endless run: faster and faster.</summary>
public sealed class GSEndless : RunnerState
{
    public const string SCENE_NAME = GSGame.SCENE_NAME;

    /// <summary>Seconds between two rises of the speed, and the rise.</summary>
    const float RiseTime = 20, Rise = 30;

    /// <summary>So long the loading bar runs before the road is built.</summary>
    const int WaitingTicks = 60;

    float mTimePass, mCurSpeed;

    public GSEndless()
    {
        pGameState = EGameState.GSEndless;
        pGameMode = EGameMode.EndlessGame;
    }

    static CreateEndlessSectionManager Road => CreateEndlessSectionManager.Instance;
    static RoleService Roles => RoleService.Instance;

    public override SectionSpace pSpace => Road;

    protected override void OnGameStateWasLoaded(int levelId) => GameData.Instance.Init();

    protected override IEnumerator<Wait> OnPreloadingRes()
    {
        for (var i = 0; i < WaitingTicks; i++) yield return Wait.EndOfTick;
        ReadAhead();
        InitCamera();
        Road.Init();
        yield return Wait.EndOfTick;
        Road.CreateGameScene();
        yield return Wait.EndOfTick;
        ScreenEffectManager.Instance.CreateScreenEffectRoot();
        yield return Wait.EndOfTick;
        GameSceneManager.Instance.SetTargetProcess(100);
    }

    protected override void OnFinishLoadingScene()
    {
        mTimePass = 0;
        PlayMusic(AudioNameDef.Background3);
        BringPet();
        if (CreateRole() is { } role)
        {
            mCurSpeed = Road.pEndlessModeData?.runRate ?? 0;
            role.pCurSpeed = PassData.dataMap.GetValueOrDefault(DataCenter.Instance.PassData.curGamePass)?.RunRate ?? mCurSpeed;
        }
        MainCamera?.ResetLogic(ECamLogicType.Normal);
        MainCamera?.ReActiveCurrentLogic();
        CreateAndGetUIPage<DLGamePanel>()?.Show();
    }

    static Role? CreateRole() => Roles.CreateRole(DataCenter.Instance.RoleDataHandle.curUseID);

    protected override void OnTakenUp()
    {
        if (CreateRole() is not { } role) return;
        role.pCurSpeed = mCurSpeed;
        role.EnterRoad(Road.pBattleSpaceResetPoint);
        role.ShowHelpers();
    }

    protected override void OnGameStateLateUpdate(float deltaTime)
    {
        base.OnGameStateLateUpdate(deltaTime);
        if (Roles.GetRunningRole() is { } runner) GameData.Instance.Way = (int)runner.GetPos().Z;
        mTimePass += deltaTime;
        if (mTimePass <= RiseTime) return;
        mTimePass = 0;
        mCurSpeed = Math.Clamp(mCurSpeed + Rise, 0, Road.pEndlessModeData?.runRateMax ?? 0);
        Roles.RoleEntity?.pCurSpeed = mCurSpeed;
    }
}
