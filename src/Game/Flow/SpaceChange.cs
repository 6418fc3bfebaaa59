namespace FiveLanes.Game;

/// <summary>A short state on the way into a sub-space or out of it, behind an effect over the screen.</summary>
public abstract class SpaceChange : GameState
{
    readonly uint effect;
    readonly float time;

    /// <param name="effect">0: none.</param>
    /// <param name="time">Seconds.</param>
    protected SpaceChange(EGameState state, EGameMode mode, uint effect, float time)
    {
        (pGameState, pGameMode) = (state, mode);
        (this.effect, this.time) = (effect, time);
    }

    protected static GameStateManager States => GameStateManager.Instance;

    /// <summary>On the way nobody steers or dashes, and time runs as usual.</summary>
    protected override void OnActivity()
    {
        PlayerControlManager.Instance.SetControllable(false);
        GameData.Instance.Dash.PutOff();
        TimeManager.Instance.NormalSpeed();
        if (effect != 0) ScreenEffectManager.Instance.CreateScreenEffect(effect);
        GameInterface.Instance.DoRoutine(_ => SwitchBattle());
    }

    IEnumerator<Wait> SwitchBattle()
    {
        yield return Wait.Seconds(time);
        // Another scene may have been loaded meanwhile.
        if (States.pCurrentGS == this) Change();
    }

    protected abstract void Change();
}

/// <summary>Puts the run aside.</summary>
public abstract class ToSubSpace(EGameState state, SubSpaceState goal, uint effect, float time) : SpaceChange(state, goal.pGameMode, effect, time)
{
    protected override void Change() => EnterBattleSpace();

    /// <summary>The effect covers the screen: the runner and his road go, and the sub-space comes.</summary>
    public void EnterBattleSpace()
    {
        (States.pFirstAside as RunnerState)?.PutAside();
        States.SwitchGS(goal);
    }
}

/// <summary>The run that was put aside goes on, and ends the sub-space.</summary>
public abstract class FromSubSpace(EGameState state, EGameMode mode, uint effect, float time) : SpaceChange(state, mode, effect, time)
{
    protected override void Change() => States.PopSwitchGS();
}

// From a stage (G) or an endless run (E) to the battle space (B) or the lottery space (L), and back.

public sealed class GSG2B() : ToSubSpace(EGameState.GSG2B, new GSBattle(EGameMode.NormalGame), 10004, 1.4f);
public sealed class GSE2B() : ToSubSpace(EGameState.GSE2B, new GSBattle(EGameMode.EndlessGame), 10004, 1.4f);
public sealed class GSG2L() : ToSubSpace(EGameState.GSG2L, new GSLottery(EGameMode.NormalGame), 10007, 0.7f);
public sealed class GSB2G() : FromSubSpace(EGameState.GSB2G, EGameMode.NormalGame, 0, 1.4f);
public sealed class GSB2E() : FromSubSpace(EGameState.GSB2E, EGameMode.EndlessGame, 10004, 1.4f);
public sealed class GSL2G() : FromSubSpace(EGameState.GSL2G, EGameMode.NormalGame, 10007, 0.7f);
