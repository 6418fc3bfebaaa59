namespace FiveLanes.Game;

/// <summary>The upgrade levels of one car.</summary>
public class CMCarBase
{
    public const int Attributes = 4;

    public int pId { get; set; }
    public int pCurSpeedLvl { get; set; }
    public int pCurAcceLvl { get; set; }
    public int pCurNO2Lvl { get; set; }
    public int pCurDefLvl { get; set; }

    CMCarData Row => CMCarData.dataMap[pId];

    /// <summary>The levels in the garage's order: 0 speed, 1 acceleration, 2 nitro, 3 defence.</summary>
    public int this[int type]
    {
        get => type switch { 0 => pCurSpeedLvl, 1 => pCurAcceLvl, 2 => pCurNO2Lvl, _ => pCurDefLvl };
        set
        {
            switch (type)
            {
                case 0: pCurSpeedLvl = value; break;
                case 1: pCurAcceLvl = value; break;
                case 2: pCurNO2Lvl = value; break;
                default: pCurDefLvl = value; break;
            }
        }
    }

    public int GetMaxLvl(int type) => type switch { 0 => GetMaxSpeedLvl(), 1 => GetMaxAcceLvl(), 2 => GetMaxNO2Lvl(), _ => GetMaxDefLvl() };

    public int GetMaxSpeedLvl() => Row.pMaxSpeedLvl;
    public int GetMaxAcceLvl() => Row.pMaxAcceLvl;
    public int GetMaxNO2Lvl() => Row.pMaxNO2Lvl;
    public int GetMaxDefLvl() => Row.pMaxDefLvl;

    public int LevelsLeft => Enumerable.Range(0, Attributes).Sum(type => Math.Max(0, GetMaxLvl(type) - this[type]));

    /// <summary>What the next level of an attribute costs, null when there is none.</summary>
    public Amount? GetPrice(int type) => this[type] < GetMaxLvl(type) && Row.pUpCost.TryGetValue(this[type], out var price) ? Amount.Parse(price) : null;

    // The values that the present levels give in a race.
    public float GetSpeedVal() => Row.pGetSpeedVal[pCurSpeedLvl];
    public float GetAcceVal() => Row.pGetAcceVal[pCurAcceLvl];
    public float GetNO2Val() => Row.pGetNO2Val[pCurNO2Lvl];
    public float GetDefVal() => Row.pGetDefVal[pCurDefLvl];
}
