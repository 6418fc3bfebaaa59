namespace FiveLanes.Game;

/// <summary>Tips for loading pages. The first one is shown once, on the very first of them.</summary>
public sealed class LoadTipsList
{
    public List<string> tipsList { get; set; } = [];
    bool mFristGetTips;

    /// <summary>Empty when there are none.</summary>
    public string GetTip(out bool isFristGame)
    {
        isFristGame = !mFristGetTips;
        mFristGetTips = true;
        return isFristGame || tipsList.Count < 2 ? tipsList.FirstOrDefault("") : tipsList[RandomHelper.GetRandom(1, tipsList.Count)];
    }

    public void Clear() => tipsList.Clear();
}

public sealed class LoadingTipsCfgReader : CfgCollector
{
    public const string CONFIG_PATH = "Data/Json/LoadingTips/LoadingTips.json";

    public LoadTipsList pList { get; private set; } = new();

    protected override void InternalLoadCfg() => pList = ReadJson<LoadTipsList>("Loading Tips", CONFIG_PATH);
    protected override void InternalClearCfg() => pList.Clear();
}
