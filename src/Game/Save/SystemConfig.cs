namespace FiveLanes.Game;

/// <summary>Owner of "config.xml".</summary>
public static class SystemConfig
{
    public static string ConfigPath => Path.Combine(World.Current.SaveFolder, "GameRes", "config.xml");

    public static LocalSetting Instance
    {
        get => World.Current.Single<LocalSetting>();
        set => World.Current.SetSingle(value);
    }

    public static void LoadConfig() { }

    public static void SaveConfig() { }
}
