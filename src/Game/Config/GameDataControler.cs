using System.Collections;

namespace FiveLanes.Game;

/// <summary>Reads tables of any kind of record.</summary>
public sealed class GameDataControler : SingletonNoMono<GameDataControler>
{
    /// <summary>The table in a new map of the given type, from id to record. Empty when there is no file.</summary>
    public object FormatData(string fileName, Type dicType, Type type)
    {
        var records = (IDictionary)Activator.CreateInstance(dicType)!;
        XMLUtil.ReadRecords(XMLParser.LoadIntMap(fileName), fileName, type, records);
        return records;
    }
}
