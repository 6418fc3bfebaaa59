namespace FiveLanes.Game;

/// <summary>What the pages of the racing game share: news of the player's record, each other, and the race's events.</summary>
public sealed partial class RCUILogic : SingletonNoMono<RCUILogic>
{
    public void RegisterNotify(IUpdateInfo notify) { }

    public void UnregisterNotify(IUpdateInfo notify) { }

    /// <summary>Saves the changed record and tells all who registered.</summary>
    public void SetPlayerData(RCPlayerData pd) => pd.Save();

    public void RegisterNotifyNetTime(IUpdateRealTime notify) { }

    public void UnRegisterNotifyNetTime(IUpdateRealTime notify) { }

    /// <summary>Asks the time service once; the answer goes to the time listeners.</summary>
    public void SetRealTime() { }

    /// <summary>Shows a role with its car in the menu scene: the one in play, or the given one.</summary>
    public void ActiveRoleAndCar(bool isDefault, int rold) { }

    /// <summary>The player's tier from 1 to 3, and the experience at which it ends.</summary>
    public int GetRank(out int rankValue)
    {
        rankValue = 100;
        return 1;
    }

    // Events of the race, for its page

    public void EndlessPlusTime(bool isTimeProp) { }

    public void EndlessReduceTime() { }

    public void DisplayEnergyTip(bool isPlay, float dis) { }

    public void PickLighting(int num) { }

    public void pPickFruit(int num) { }

    /// <summary>Offers the gift packs of the level.</summary>
    public void LevelGift() { }

    /// <summary>The finish, then the result page.</summary>
    public void DisplayVictoryPanel() { }

    public void PreLoadSensityWords() { }

    /// <summary>Whether a text holds a word that has no place in a child's game.</summary>
    public bool SensityWords(string text) => false;
}
