namespace FiveLanes.Game;

/// <summary>A short state on the way into a sub-space or out of it, behind an effect over the screen.</summary>
/// <param name="effect">0: none.</param>
/// <param name="time">Seconds.</param>
public abstract class SpaceChange : GameState
{
    readonly uint effect;
    readonly float time;

    protected SpaceChange(EGameState state, EGameMode mode, uint effect, float time)
    {
        (pGameState, pGameMode) = (state, mode);
        (this.effect, this.time) = (effect, time);
    }

    protected override void OnActivity()
    {
        if (effect != 0) ScreenEffectManager.Instance.CreateScreenEffect(effect);
        GameInterface.Instance.DoRoutine(_ => SwitchBattle());
    }

    IEnumerator<Wait> SwitchBattle()
    {
        yield return Wait.Seconds(time);
        // Another scene may have been loaded meanwhile.
        if (GameStateManager.Instance.pCurrentGS != this) yield break;
        RoleService.Instance.ClearRole();
        EnvironmentManager.Instance.ReleaseEnvironment();
        Change();
    }

    protected abstract void Change();
}

/// <summary>From a run to the battle space.</summary>
public abstract class ToBattle(EGameState state, EGameMode mode, SectionSpace from) : SpaceChange(state, mode, 10004, 1.4f)
{
    protected override void Change()
    {
        PetService.Instance.ClearAllPets();
        from.HideSectionRoad();
        GetUIPage<DLGamePanel>()?.Hide(); // the battle has buttons of its own
        GameStateManager.Instance.SwitchGS(new GSBattle(pGameMode));
    }
}

public sealed class GSG2B() : ToBattle(EGameState.GSG2B, EGameMode.NormalGame, CreateSectionManager.Instance);

public sealed class GSE2B() : ToBattle(EGameState.GSE2B, EGameMode.EndlessGame, CreateEndlessSectionManager.Instance);

/// <summary>From the battle space back to the run.</summary>
public abstract class FromBattle(EGameState state, EGameMode mode, uint effect) : SpaceChange(state, mode, effect, 1.4f)
{
    protected override void Change()
    {
        CreateBattleSpaceManager.Instance.ExitGameScene();
        GameStateManager.Instance.PopSwitchGS();
        GetUIPage<DLGamePanel>()?.Show();
    }
}

public sealed class GSB2G() : FromBattle(EGameState.GSB2G, EGameMode.NormalGame, 0);

public sealed class GSB2E() : FromBattle(EGameState.GSB2E, EGameMode.EndlessGame, 10004);

/// <summary>From a stage to the lottery space.</summary>
public sealed class GSG2L() : SpaceChange(EGameState.GSG2L, EGameMode.NormalGame, 10007, 0.7f)
{
    protected override void Change()
    {
        MonsterManager.Instance.HideMonster();
        CreateSectionManager.Instance.HideSectionRoad();
        GameStateManager.Instance.SwitchGS(new GSLottery(pGameMode));
    }
}

/// <summary>From the lottery space back to the stage, which clears the space away when it goes on.</summary>
public sealed class GSL2G() : SpaceChange(EGameState.GSL2G, EGameMode.NormalGame, 10007, 0.7f)
{
    protected override void Change() => GameStateManager.Instance.PopSwitchGS();
}
