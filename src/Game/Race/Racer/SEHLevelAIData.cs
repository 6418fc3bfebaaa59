namespace FiveLanes.Game;

/// <summary>How good the rivals are. Keys are 1 + difficulty, in the fruit contest 1001 + difficulty; each text is a list, 1|2.</summary>
public sealed class SEHLevelAIData : ConfigDataT<SEHLevelAIData>
{
    public const string fileName = "Data/XML/SEH/SEHLevelAIData";

    public int id;
    public string strWhereRoad = "", strSpeedLevel = "", strAddSpeedLevel = "", strN2oLevel = "", strColSlowLevel = "";

    /// <summary>Lanes.</summary>
    public List<int> GetLstWhereRoad() => Numbers(strWhereRoad);

    // Levels of the vehicles' attributes
    public List<int> GetLstSpeedLevel() => Numbers(strSpeedLevel);
    public List<int> GetLstAddSpeedLevel() => Numbers(strAddSpeedLevel);
    public List<int> GetLstN2oLevel() => Numbers(strN2oLevel);
    public List<int> GetLstColSlowLevel() => Numbers(strColSlowLevel);

    static List<int> Numbers(string list) => [.. list.Split('|').Select(int.Parse)];
}
