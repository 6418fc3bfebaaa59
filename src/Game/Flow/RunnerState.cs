namespace FiveLanes.Game;

/// <summary>A part of the runner game. It updates what is no system: roles, the camera, the road and the guide.</summary>
public abstract class RunnerState : GameState
{
    /// <summary>What may turn up on the way.</summary>
    static readonly string[] ShownInRuns =
    [
        "Prefabs/Runner/", "Prefabs/ScreenEffect/", "Prefabs/Base/UpScore", "Prefabs/UI/NewUIPanel/DLGamePanel/",
        "Prefabs/UI/CMPanel/DLPerfectUIPanel", "Image/DLPerfectUI/", "Prefabs/Characters/", "Models/ride_plane", "SkyBox/",
    ];

    /// <summary>Where it is played.</summary>
    public abstract SectionSpace pSpace { get; }

    protected static CameraObject? MainCamera => CameraManager.Instance.pMainCamera;

    protected override void OnGameStateUpdate(float deltaTime)
    {
        RoleService.Instance.Update(deltaTime);
        pSpace.Update(deltaTime);
        CameraManager.Instance.Update(deltaTime);
        GuideManager.Instance.Update(deltaTime);
    }

    protected override void OnGameStateLateUpdate(float deltaTime)
    {
        pSpace.LateUpdate(deltaTime);
        CameraManager.Instance.LateUpdate(deltaTime);
    }

    /// <summary>Behind the loading page: no file is to be read during a run.</summary>
    protected static void ReadAhead()
    {
        EffectManager.Instance.PreloadEffect();
        foreach (var start in ShownInRuns) World.Current.Assets.ReadAhead(start);
    }

    protected static void InitCamera()
    {
        if (MainCamera == null) CameraManager.Instance.Init();
    }

    /// <summary>Brings the player's pet into the run.</summary>
    protected static void BringPet() => PetService.Instance.CreatPet(DataCenter.Instance.PetDataHandle.curUseID)?.Fly();

    protected static void PlayMusic(string name)
    {
        AudioManager.Instance.StopBackground();
        AudioManager.Instance.PlayAudio(name, null, loop: true, isPlayOnAwake: true, AudioType.BgMusic);
    }

    /// <summary>Pays what the run has earned, also when it was left from a sub-space or by quitting. A run that hasn't begun pays nothing.</summary>
    protected static void EndRun()
    {
        if (GameData.Instance.IsPlaying) RunResult.Settle();
    }

    /// <summary>Remembers the life points, which go on in the sub-space and are given back after it.</summary>
    protected static void KeepLife()
    {
        var run = GameData.Instance;
        (run.TempCurHp, run.TempMaxHp) = (run.CurHp, run.MaxHp);
    }

    protected static void RestoreLife()
    {
        var run = GameData.Instance;
        (run.CurHp, run.MaxHp) = (run.TempCurHp, run.TempMaxHp);
    }
}
