using FiveLanes.Game;

namespace FiveLanes.Desktop.Tests;

/// <summary>A race from its countdown on, without the pages before it.</summary>
public class Race : Scene
{
    /// <summary>As the table of levels counts them.</summary>
    protected virtual int Level => 1;

    /// <summary>Leaves out the splash and the camera's flight.</summary>
    protected virtual bool IsQuick => true;

    public override void Build()
    {
        GameProgram.Start();
        Enter<GSMain>();
        RCPlayerData.Instance.pIsFinishGuide = true;
        RCPlayerData.Instance.pCurUniqueLevelID = Level;
        GameStateManager.Instance.ChangeGS<GSDCar>();
        Enter<GSDCar>();
        if (!IsQuick) return;
        foreach (var page in World.Current.FindAll<CMVSPanel>()) page.Hide();
        foreach (var page in World.Current.FindAll<CMGameBuyPanel>()) page.Hide();
        SEHGameBeginManage.Instance!.SetStatus(EGameBeginStatus.Count3);
    }

    static void Enter<T>() where T : GameState
    {
        while (GameStateManager.Instance.pCurrentGS is not T || GameSceneManager.Instance.IsLoading) World.Current.Tick();
    }
}

public sealed class WholeRace : Race
{
    protected override bool IsQuick => false;
}

public sealed class FruitContest : Race
{
    protected override int Level => 2;
}

public sealed class EndlessRace : Race
{
    protected override int Level => 3;
}
