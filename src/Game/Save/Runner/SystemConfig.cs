namespace FiveLanes.Game;

/// <summary>Reads and writes "config.xml", which holds one record.</summary>
public static class SystemConfig
{
    public static string ConfigPath => Path.Combine(World.Current.SaveFolder, "GameRes", "config.xml");

    /// <summary>The player as saved. What the file lacks, or can't be read of it, has its default; such a file is kept aside by the next save.</summary>
    public static PlayerData LoadConfig()
    {
        try
        {
            if (XMLUtil.LoadXMLText<PlayerData>(FileUtils.LoadFile(ConfigPath), isLocal: true, out var isWhole).TryGetValue(0, out var loaded))
            {
                loaded.IsFileWhole = isWhole;
                loaded.Complete();
                return loaded;
            }
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error(ConfigPath, error);
            return new();
        }
        var player = new PlayerData();
        SaveConfig(player);
        return player;
    }

    /// <summary>A failure is logged, and the old file stays.</summary>
    public static void SaveConfig(PlayerData player)
    {
        try
        {
            if (!player.IsFileWhole && File.Exists(ConfigPath)) Log.Error("unreadable settings kept as " + SafeFile.KeepAside(ConfigPath));
            player.IsFileWhole = true;
            XMLUtil.SaveXMLList<LocalSetting>(ConfigPath, [player], "record");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { Log.Error($"{ConfigPath} not saved", error); }
    }
}
