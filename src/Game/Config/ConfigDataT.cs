using System.Reflection;

namespace FiveLanes.Game;

public abstract class ConfigData
{
    /// <summary>Reads a table anew. What doesn't fit its column is logged and left at the column's default.</summary>
    public static OrderedDictionary<int, T> GetDataMap<T>() where T : new()
    {
        var table = new OrderedDictionary<int, T>();
        if (typeof(T).GetField("fileName", BindingFlags.Public | BindingFlags.Static)?.GetValue(null) is not string file) return table;
        if (!XMLParser.LoadIntMap(file, false, out var rows)) return table;
        var columns = typeof(T).GetProperties(BindingFlags.Public | BindingFlags.Instance);
        foreach (var (id, cells) in rows)
        {
            var row = new T();
            foreach (var column in columns)
            {
                if (column.Name == "id") column.SetValue(row, id);
                else if (cells.TryGetValue(column.Name, out var text))
                    try { column.SetValue(row, GameCommand.GetValue(text, column.PropertyType)); }
                    catch (Exception error) when (error is FormatException or OverflowException or ArgumentException)
                    {
                        Logger.Error($"{file} row {id}: {column.Name} can't be \"{text}\"");
                    }
            }
            table.Add(id, row);
        }
        return table;
    }
}

/// <summary>
/// A row of an XML table. The class names its file in a public static text fileName; each column is a public property of the
/// same name, and "id" gets the key. Rows are shared by all readers and don't change.
/// </summary>
public abstract class ConfigDataT<T> : ConfigData where T : ConfigDataT<T>, new()
{
    /// <summary>The rows by id, in the order of the file; read when first asked for.</summary>
    public static OrderedDictionary<int, T> dataMap
    {
        get => World.Current.Single(GetDataMap<T>);
        set => World.Current.SetSingle(value);
    }

    /// <summary>Reads the table again. Who kept the old map finds it empty.</summary>
    public static void LoadConfig()
    {
        World.Current.Find<OrderedDictionary<int, T>>()?.Clear();
        dataMap = GetDataMap<T>();
    }
}
