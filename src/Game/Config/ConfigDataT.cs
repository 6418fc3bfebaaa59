namespace FiveLanes.Game;

public abstract class ConfigData
{
    /// <summary>Reads the table of a class, which has no rows when there is no file.</summary>
    public static OrderedDictionary<int, T> GetDataMap<T>() where T : ConfigData, new() => GameDataControler.Instance.FormatData<T>(FileOf<T>());

    protected static string FileOf<T>() => typeof(T).GetField("fileName")?.GetValue(null) as string ?? "";
}

/// <summary>
/// A row of an XML table. The class names its file in the constant fileName; each column is a public field of the same name, and
/// "id" gets the key. Rows are shared by all readers and don't change.
/// </summary>
public abstract class ConfigDataT<T> : ConfigData where T : ConfigDataT<T>, new()
{
    /// <summary>The same as the class's fileName.</summary>
    public static string CONFIG_PATH => FileOf<T>();

    /// <summary>The rows by id, in the order of the file; read when first asked for.</summary>
    public static OrderedDictionary<int, T> dataMap
    {
        get => World.Current.Single(GetDataMap<T>);
        set => World.Current.SetSingle(value);
    }

    /// <summary>Reads the table again; the map that was read before is emptied.</summary>
    public static void LoadConfig()
    {
        World.Current.Find<OrderedDictionary<int, T>>()?.Clear();
        dataMap = GetDataMap<T>();
    }
}
