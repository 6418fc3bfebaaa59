using System.Text;

namespace FiveLanes.Game;

// Reports of how often things are used, written as texts beside the resources.
public static partial class GameExtendData
{
    /// <summary>A report lists all counts, then those that are odd.</summary>
    /// <param name="Width">Least number of characters for an entry.</param>
    /// <param name="PerLine">Entries in a line.</param>
    sealed record Style(string AllLabel, string OddLabel, Func<int, bool> IsOdd, int Width, int PerLine);

    static readonly Style Zero = new(" Statistics ", " Do Not Normal Use Statistics ", count => count == 0, 12, 10);
    static readonly Style NotOne = new(" Statistics ", " Do Not Normal Use Statistics", count => count != 1, 30, 5);

    static readonly string[] ModelFolders = ["Prefabs/GameScene/Prop", "Prefabs/GameScene/Road"];

    /// <summary>How often roads use each unit, and units each template: "Quency.txt".</summary>
    /// <returns>"Success." or "Error."</returns>
    public static string DataUsage(
        OrderedDictionary<string, RoadIDData> roadID, OrderedDictionary<string, UnitInfoDetail> unitRoad, OrderedDictionary<string, UnitPathData> unitPath) =>
        Report("Quency",
            (Zero, "UnitRoadData", Count(unitRoad.Keys, roadID.Values.SelectMany(road => road.pDList()))),
            (Zero, "UnitPathData", Count(unitPath.Keys, unitRoad.Keys.SelectMany(unit => GetCheckListData(unit, unitRoad)))));

    /// <summary>How many templates use each model file: "Usage.txt". Files must have names of their own, and each template a file.</summary>
    /// <returns>"Success." or "Error."</returns>
    public static string ModelUsage(OrderedDictionary<string, UnitPathData> unitPath)
    {
        var files = ModelFolders.Select(folder => Path.Join(World.Current.Assets.Folder, folder)).Where(Directory.Exists)
            .SelectMany(folder => Directory.GetFiles(folder, "*.prefab")).Select(file => Path.GetFileName(file).Split('.')[0]).ToList();
        var used = GameEditorData.GetDicUnitPath(unitPath).Values;
        if (files.CountBy(name => name).FirstOrDefault(name => name.Value > 1) is { Key: not null } twice)
            Log.Warning($"UniqueDicCheck Name:{twice.Key} Time:{twice.Value}");
        else if (used.FirstOrDefault(name => !files.Contains(name)) is { } lost) Log.Warning("Error:Not Contains Value=" + lost);
        else return Report("Usage", (NotOne, "Usage", Count(files, used)));
        return Error;
    }

    /// <summary>What the things of each unit cost together: "Consump.txt".</summary>
    /// <returns>"Success." or "Error."</returns>
    public static string ConsumptionUsage(OrderedDictionary<string, UnitInfoDetail> unitRoad, OrderedDictionary<string, UnitPathData> unitPath) =>
        Report("Consump", (Zero, "Consumption",
            new(unitRoad.Keys.Select(unit => KeyValuePair.Create(unit, GetCheckListData(unit, unitRoad).Sum(id => int.Parse(unitPath[id].Consumption)))))));

    /// <summary>How often each of the known names is used.</summary>
    static OrderedDictionary<string, int> Count(IEnumerable<string> known, IEnumerable<string> used)
    {
        var counts = new OrderedDictionary<string, int>(known.Select(name => KeyValuePair.Create(name, 0)));
        foreach (var name in used)
            if (counts.TryGetValue(name, out var count)) counts[name] = count + 1;
        return counts;
    }

    static string Report(string file, params (Style Style, string Name, OrderedDictionary<string, int> Counts)[] parts)
    {
        var text = new StringBuilder();
        foreach (var (style, name, counts) in parts)
        {
            Section(name + style.AllLabel, style, counts);
            Section(name + style.OddLabel, style, counts.Where(entry => style.IsOdd(entry.Value)));
        }
        try
        {
            SafeFile.Write(Path.Join(GameEditorData.DataFolder, file + ".txt"), text.ToString());
            return Success;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning(error.Message);
            return Error;
        }

        void Section(string title, Style style, IEnumerable<KeyValuePair<string, int>> entries)
        {
            text.Append($"\n\n[{title}]\n\n");
            foreach (var (i, (name, count)) in entries.Index())
            {
                text.Append($"{name}:{count}".PadRight(style.Width));
                if ((i + 1) % style.PerLine == 0) text.Append('\n');
            }
        }
    }
}
