namespace FiveLanes.Game.Tests;

/// <summary>A running game, with the runner game's record, things and pages at hand.</summary>
public abstract class RunningRunner : RunningGame
{
    protected const int Shield = RunnerProp.Shield, Magnet = RunnerProp.Magnet, Gold = RunnerProp.Gold, Diamond = RunnerProp.Diamond,
        Energy = RunnerProp.Energy, Star = RunnerProp.SurpriseStar, Reborn = RunnerProp.Reborn, Egg = RunnerProp.Egg;

    protected static PlayerData Player => DataCenter.Instance.PlayerData;
    protected static PassDataHandle Passes => DataCenter.Instance.PassData;

    protected static int Own(int prop) => Player.GetPropNum(prop);

    protected static void Have(params (int Prop, int Count)[] props)
    {
        foreach (var (prop, count) in props) Player.DLPropDataInfo[prop] = count;
    }

    protected static T Page<T>() where T : UIBoxBase => UIManager.Instance.GetUIPage<T>()!;
    protected static bool IsOpen<T>() where T : UIBoxBase => UIManager.Instance.IsShown<T>();

    /// <summary>Starts the game and the first stage.</summary>
    protected DLGamePanel Run()
    {
        StartGame();
        Enter<GSGame>();
        return Page<DLGamePanel>();
    }
}
