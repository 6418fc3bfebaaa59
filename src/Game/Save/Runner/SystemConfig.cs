namespace FiveLanes.Game;

/// <summary>Owner of "config.xml" and of the one record in it.</summary>
public static class SystemConfig
{
    public static string ConfigPath => Path.Combine(World.Current.SaveFolder, "GameRes", "config.xml");

    /// <summary>New with its defaults when nothing was loaded yet.</summary>
    public static LocalSetting Instance
    {
        get => World.Current.Single<LocalSetting>();
        set => World.Current.SetSingle(value);
    }

    /// <summary>What the file lacks has its default. An unreadable file is kept aside, and a new one written.</summary>
    public static void LoadConfig()
    {
        try
        {
            if (XMLUtil.LoadXML<LocalSetting>(ConfigPath, true).TryGetValue(0, out var loaded))
            {
                loaded.AddNewRows();
                loaded.IsNew = false;
                Instance = loaded;
                return;
            }
            SaveConfig();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { Log.Error(ConfigPath, error); }
    }

    public static void SaveConfig()
    {
        if (Instance.IsNew && File.Exists(ConfigPath)) Log.Error("unreadable settings kept as " + SafeFile.KeepAside(ConfigPath));
        Instance.IsNew = false;
        XMLUtil.SaveXMLList(ConfigPath, [Instance], "record");
    }
}
