namespace FiveLanes.Game;

/// <summary>The battle space, for a role's stronger double.</summary>
public sealed class GSBattle(EGameMode mode) : SubSpaceState(EGameState.GSBattleSpace, mode)
{
    /// <summary>The lesson that begins here, and the group of lessons that it needs to be open.</summary>
    const int Lesson = 21, LessonGroup = 1;

    public override SectionSpace pSpace => CreateBattleSpaceManager.Instance;

    protected override void OnActivity()
    {
        PetService.Instance.ClearAllPets();
        GetUIPage<DLGamePanel>()?.Hide(); // the battle has buttons of its own
        CreateBattleSpaceManager.Instance.CreateGameScene();
        VideoTool.Instance.PlayVideo(DataCenter.Instance.RoleDataHandle.curUseID + ".mp4", CreateBattleSpace, 0);
    }

    /// <summary>The film is over: the double comes, and the battle begins.</summary>
    public void CreateBattleSpace()
    {
        var data = DataCenter.Instance;
        if (MSRoleData.dataMap.TryGetValue(data.RoleDataHandle.curUseID, out var row) && RoleService.Instance.CreateRole(row.changerId) is { } role)
        {
            role.pCurSpeed = PassData.dataMap.GetValueOrDefault(data.PassData.curGamePass)?.RunRate ?? 0;
            role.ShowHelpers();
            MainCamera?.ReActiveCurrentLogic();
        }
        CreateAndGetUIPage<BattleSpacePanel>()?.Show();
        if (GuideManager.IsOpen(LessonGroup)) MessageCenter.Instance.Run(nameof(BindingDataBase.ClassType.GuideCheck), Lesson);
    }

    protected override void OnDeactivity() => GetUIPage<BattleSpacePanel>()?.Hide();

    protected override void OnEnd(Role role) => role.Win();

    protected override GameState? WayBack() => pGameMode switch
    {
        EGameMode.NormalGame => new GSB2G(),
        EGameMode.EndlessGame => new GSB2E(),
        _ => null,
    };
}
