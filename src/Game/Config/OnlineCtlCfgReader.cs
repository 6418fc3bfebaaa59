namespace FiveLanes.Game;

/// <summary>Where the game was sold. Fields that would identify the device stay empty.</summary>
public sealed class OnlineCtlCfg_List
{
    public string IMEI = "", IMSI = "", MAC = "", versionCode = "", channelid = "", ActivityType = "";
}

public sealed class OnlineCtlCfgReader : CfgCollector
{
    public const string CONFIG_PATH = "Data/Json/OnlineLogic/Ctl/OnlineCtl.json";

    public OnlineCtlCfg_List pList { get; private set; } = new();

    protected override void InternalLoadCfg() => pList = ReadJson<OnlineCtlCfg_List>("OnlineCtl", CONFIG_PATH);
}
