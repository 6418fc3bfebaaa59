namespace FiveLanes.Game;

/// <summary>Gives stamina and the online award as time goes by, and keeps what menus and races share until the program ends.</summary>
public sealed class ActivityOnlineCtl : MonoSingleton<ActivityOnlineCtl>
{
    /// <summary>Difficulty of the coming race, from 0.</summary>
    public int pLevelDiffculty { get; set; }

    /// <summary>The level page shows a change of difficulty.</summary>
    public bool pIsDifDegreeEft { get; set; }

    /// <summary>A race has been loaded since the start.</summary>
    public bool pIsGameBack { get; set; }

    /// <summary>Pages pause time as they do in a race.</summary>
    public bool pIsGame { get; set; }

    public int pMaxLevel { get; set; } = 15;

    // Boosts for one race
    public bool pTempUpMaxSpeed { get; set; }
    public bool pTempDoubleCoin { get; set; }
    public bool pTempShield { get; set; }
    public bool pTempPlusTime { get; set; }

    /// <summary>The present online award can be taken.</summary>
    public bool pIsGetOnLineAward { get; private set; }

    /// <summary>Seconds until the next online award, and its diamonds.</summary>
    public float[] pOnLineTimeSplit { get; } = [300, 600, 900, 1200];
    public int[] pAwardItemNum { get; } = [2, 4, 6, 8];

    /// <summary>Seconds until the next point of stamina.</summary>
    public float pPhyTime { get; private set; } = 1800;

    public void ResetTempData() => pTempUpMaxSpeed = pTempDoubleCoin = pTempShield = pTempPlusTime = false;
}
