namespace FiveLanes.Game;

/// <summary>The upgrade levels of one car.</summary>
public class CMCarBase
{
    public int pId { get; set; }
    public int pCurSpeedLvl { get; set; }
    public int pCurAcceLvl { get; set; }
    public int pCurNO2Lvl { get; set; }
    public int pCurDefLvl { get; set; }

    public int GetMaxSpeedLvl() => 0;
    public int GetMaxAcceLvl() => 0;
    public int GetMaxNO2Lvl() => 0;
    public int GetMaxDefLvl() => 0;

    public float GetSpeedVal() => 0;
    public float GetAcceVal() => 0;
    public float GetNO2Val() => 0;
    public float GetDefVal() => 0;
}
