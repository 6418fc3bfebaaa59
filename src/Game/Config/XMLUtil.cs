using System.Collections;
using System.Globalization;
using System.Security;
using System.Text;
using System.Xml;

namespace FiveLanes.Game;

/// <summary>Typed records from rows, and lists of records as files.</summary>
public static class XMLUtil
{
    /// <param name="isLocal">The file was written by <see cref="SaveXMLList"/>; otherwise it is a table.</param>
    public static OrderedDictionary<int, T> LoadXML<T>(string path, bool isLocal) where T : new() =>
        LoadXMLText<T>(File.Exists(path) ? File.ReadAllText(path) : "", isLocal);

    /// <summary>Empty for a text that can't be read.</summary>
    public static OrderedDictionary<int, T> LoadXMLText<T>(string text, bool isLocal) where T : new()
    {
        if (XMLParser.LoadXML(text) is not { } root) return [];
        try { return ReadRecords<T>(XMLParser.LoadIntMap(root, typeof(T).Name, isLocal), typeof(T).Name); }
        catch (FormatException error)
        {
            Logger.Error(error.Message);
            return [];
        }
    }

    /// <summary>A cell that doesn't fit is reported and leaves the default.</summary>
    internal static OrderedDictionary<int, T> ReadRecords<T>(OrderedDictionary<int, Dictionary<string, string>> rows, string source) where T : new()
    {
        var records = new OrderedDictionary<int, T>(rows.Count);
        var columns = Column.Of(typeof(T));
        foreach (var (id, cells) in rows)
        {
            var record = new T();
            foreach (var column in columns)
            {
                if (column.Name == "id") column.Set(record, id);
                else if (cells.TryGetValue(column.Name, out var text)) column.Read(record, text, $"{source} row {id}");
            }
            records.Add(id, record);
        }
        return records;
    }

    /// <summary>Each record as an element of this name, each value as an element inside. The first value must be the id.</summary>
    public static void SaveXMLList<T>(string path, List<T> list, string attrName) where T : notnull
    {
        if (list.Count == 0)
        {
            SafeFile.Write(path, "<root/>\n");
            return;
        }
        var columns = Column.Of(typeof(T));
        var text = new StringBuilder("<root>\n");
        foreach (var record in list)
        {
            text.Append($"<{attrName}>\n");
            foreach (var column in columns)
            {
                var value = SecurityElement.Escape(XmlConvert.VerifyXmlChars(TextOf(column.Get(record))));
                text.Append(value == "" ? $"<{column.Name}/>\n" : $"<{column.Name}>{value}</{column.Name}>\n");
            }
            text.Append($"</{attrName}>\n");
        }
        SafeFile.Write(path, text.Append("</root>\n").ToString());
    }

    /// <summary>As <see cref="GameCommand.GetValue"/> reads it.</summary>
    static string TextOf(object? value) => value switch
    {
        null => "",
        bool flag => flag ? "1" : "0",
        string text => text,
        IDictionary map => string.Join('|', map.Keys.Cast<object>().Select(key => $"{TextOf(key)}:{TextOf(map[key])}")),
        IList list => string.Join('*', list.Cast<object?>().Select(TextOf)),
        _ => Convert.ToString(value, CultureInfo.InvariantCulture)!,
    };
}
