using System.Globalization;
using System.Xml;
using System.Xml.Linq;

namespace FiveLanes.Game;

/// <summary>XML text as rows of named cells. A table's row carries its cells as attributes, a record of a saved list as elements.</summary>
public static class XMLParser
{
    static readonly XmlReaderSettings Strict = new() { DtdProcessing = DtdProcessing.Prohibit, IgnoreComments = true, IgnoreProcessingInstructions = true, IgnoreWhitespace = true };

    /// <summary>The root element, or null for a text that is no XML or declares a document type.</summary>
    public static XElement? LoadXML(string xml)
    {
        if (xml.Length == 0) return null;
        try
        {
            using var reader = XmlReader.Create(new StringReader(xml), Strict);
            return XElement.Load(reader);
        }
        catch (XmlException) { return null; }
    }

    /// <summary>The rows of a table below Resources, or of a file anywhere.</summary>
    public static bool LoadIntMap(string fileName, bool isForceOutterRecoure, out OrderedDictionary<int, Dictionary<string, string>> map)
    {
        map = [];
        var text = isForceOutterRecoure ? File.Exists(fileName) ? File.ReadAllText(fileName) : "" : World.Current.Assets.Text(fileName) ?? "";
        if (LoadXML(text) is not { } root) return false;
        map = LoadIntMap(root, fileName, false);
        return true;
    }

    /// <summary>The rows by id; the first of equal ids or names wins.</summary>
    public static OrderedDictionary<int, Dictionary<string, string>> LoadIntMap(XElement root, string source, bool isLocal)
    {
        var map = new OrderedDictionary<int, Dictionary<string, string>>();
        foreach (var row in root.Elements())
        {
            var key = row.Attribute("_id")?.Value;
            if (key == null) continue;
            if (!int.TryParse(key, NumberStyles.Integer, CultureInfo.InvariantCulture, out var id))
            {
                Logger.Error($"{source}: \"{key}\" is no row id");
                continue;
            }
            var cells = new Dictionary<string, string>();
            if (!map.TryAdd(id, cells)) continue;
            foreach (var cell in row.Attributes()) cells.TryAdd(cell.Name.LocalName, cell.Value.Trim());
        }
        return map;
    }
}
