namespace FiveLanes.Game;

/// <summary>What stands over the road during a race.</summary>
public sealed class CMGamePanel : UIBoxBase
{
    public EGameType pEGameType { get; set; }

    // One of these shows in each kind of race.
    public CMUIFruitInfo? pCMUIFruitInfo { get; private set; }
    public CMUIRaceInfo? pCMUIRaceInfo { get; private set; }
    public CMUIEndlessInfo? pCMUIEndlessInfo { get; private set; }

    /// <summary>The camera still flies.</summary>
    public bool pIsNumCount { get; set; }

    /// <summary>A tap on the speed button makes a great start now.</summary>
    public bool pIsCanClickSpeed { get; set; }

    public void DisplayBtnPause(bool isActive) { }
    public void DisplayBtnSkip(bool isActive) { }

    /// <summary>Shows a number of the countdown; 0 hides it.</summary>
    public void DisplayNum(int num) { }

    /// <summary>With the 1 of the countdown the road comes to life.</summary>
    public void DisplayUI() => SceneSectionManager.Instance?.SetActionStart(true);

    /// <summary>The race begins.</summary>
    public void StartRunEvent() { }

    /// <summary>Shows a picture of <see cref="SymbolType"/>, unless another one is up.</summary>
    public void BehaviourSymbolTip(string imgName) { }

    public void PlayEffect(string name) { }

    /// <summary>Hides an effect after so many seconds.</summary>
    public void HideEffect(string name, float hideTime) { }

    public void PickCoinNum(int num) { }

    /// <summary>Counts for the daily tasks.</summary>
    /// <param name="item">An <see cref="EGlobalResetDayInfo"/>.</param>
    public void PlusDayInfo(int item, int num) { }

    /// <summary>Counts fruit towards the fruit master's symbol.</summary>
    public void FruitMaster(int num) { }

    /// <summary>The player crossed the finish.</summary>
    public void DisplayPassGame() { }
}
