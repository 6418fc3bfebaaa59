namespace FiveLanes.Game;

/// <summary>Reads tables of any kind of record.</summary>
public sealed class GameDataControler : SingletonNoMono<GameDataControler>
{
    /// <summary>The table from id to record. Empty when there is no file.</summary>
    public OrderedDictionary<int, T> FormatData<T>(string fileName) where T : new() => XMLUtil.ReadRecords<T>(XMLParser.LoadIntMap(fileName), fileName, out _);

    /// <summary>The same: all tables are XML.</summary>
    public OrderedDictionary<int, T> FormatXMLData<T>(string fileName) where T : new() => FormatData<T>(fileName);
}
