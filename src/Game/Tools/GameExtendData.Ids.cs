namespace FiveLanes.Game;

// Finds where ids are used, gives templates new ids, and merges two tables of roads.
public static partial class GameExtendData
{
    /// <summary>The tables for <see cref="MergeData"/>, and where it writes theirs.</summary>
    public const string RoadIDLeft = "Data/Json/RoadIDLeft", RoadIDRight = "Data/Json/RoadIDRight",
        RoadID_MergePath = "/Resources/Data/Json/RoadIDMerge.txt";

    /// <summary>A template that only makes sense beside one of the others.</summary>
    const string Matched = "30007", Matching = "40001|40094|40095|40096|40097|40098|40099|40100|40101|40102";

    /// <summary>The first unit with this template and how many there are, as in "10003 IDS:7", or "Error."</summary>
    public static string GetAnalysisData(OrderedDictionary<string, UnitInfoDetail> unitRoad, OrderedDictionary<string, UnitPathData> unitPath, string? name)
    {
        if (string.IsNullOrEmpty(name)) Log.Error("Name Error.");
        else if (!unitPath.ContainsKey(name)) Log.Warning("Name Don't Had.");
        else
        {
            var units = unitRoad.Keys.Where(unit => GetCheckListData(unit, unitRoad).Contains(name)).ToList();
            Log.Warning("AnalysisList=" + string.Concat(units.Select(unit => unit + " ")));
            return $"{units.FirstOrDefault()} IDS:{units.Count}";
        }
        return Error;
    }

    /// <summary>Whether each unit with a template also has one of some others.</summary>
    /// <param name="idList">Joined with "|". Without it, or without an id, a pair is taken that always belongs together.</param>
    /// <returns>"Success." or "Error."</returns>
    public static string MatchingData(
        OrderedDictionary<string, UnitInfoDetail> unitRoad, OrderedDictionary<string, UnitPathData> unitPath, string? id = null, string? idList = null)
    {
        if (string.IsNullOrEmpty(id) || string.IsNullOrEmpty(idList)) (id, idList) = (Matched, Matching);
        var others = idList.Split('|');
        if (others.Prepend(id).FirstOrDefault(name => !unitPath.ContainsKey(name)) is { } unknown) Log.Warning("UnitPath don't Had ID=" + unknown);
        else if (unitRoad.Keys.FirstOrDefault(IsAlone) is { } alone) Log.Warning($"ID={alone} Not Match");
        else return Success;
        return Error;

        bool IsAlone(string unit) => GetCheckListData(unit, unitRoad) is var placed && placed.Contains(id) && !placed.Intersect(others).Any();
    }

    /// <summary>
    /// Gives templates new ids, and all things that use them. "Replace.txt" beside the resources says which: a heading, then lines of
    /// number, old id and new id with commas between. The tables aren't saved.
    /// </summary>
    /// <returns>False, with a report, when nothing was changed.</returns>
    public static bool UnitPath_ReplaceID(ref OrderedDictionary<string, UnitInfoDetail> DataUnitRoad, ref OrderedDictionary<string, UnitPathData> DataUnitPath)
    {
        var file = Path.Join(GameEditorData.DataFolder, "Replace.txt");
        if (!File.Exists(file)) return Refuse("Error:Replace File not exists.");
        if (ReadReplacements(File.ReadLines(file).Skip(1)) is not { } ids) return Refuse("Error:ReplaceDataCheck.");
        if (ids.Count < 2) return Refuse("Error: Not ReplaceData.");
        var old = DataUnitPath;
        if (ids.Any(change => !old.ContainsKey(change.Key) || old.ContainsKey(change.Value))) return Refuse("Error:ReplaceDataMatch.");

        DataUnitPath = new(old.Where(row => !ids.ContainsKey(row.Key)).Concat(ids.Select(change => KeyValuePair.Create(change.Value, old[change.Key]))));
        DataUnitRoad = new(DataUnitRoad);
        foreach (var thing in DataUnitRoad.Values.SelectMany(unit => unit.Data.Concat(unit.DataGroup.SelectMany(group => group.Data))))
            thing.CID = ids.GetValueOrDefault(thing.CID, thing.CID);
        return true;

        static bool Refuse(string why)
        {
            Log.Error(why);
            return false;
        }
    }

    /// <summary>Old id to new id, in order; null when a line is wrong or a number stands twice.</summary>
    static OrderedDictionary<string, string>? ReadReplacements(IEnumerable<string> lines)
    {
        var (ids, keys, seen) = (new OrderedDictionary<string, string>(), new HashSet<int>(), new HashSet<int>());
        foreach (var line in lines)
        {
            if (line.Split(',') is not [var first, var second, var third] || !int.TryParse(first, out var key) || !keys.Add(key)
                || !int.TryParse(second, out var old) || !seen.Add(old) || !int.TryParse(third, out var id) || !seen.Add(id)) return null;
            ids.Add($"{old}", $"{id}");
        }
        return ids;
    }

    /// <summary>Writes one table of roads from two. Of two with the same id the left one stays.</summary>
    /// <returns>False when one of them is missing or empty.</returns>
    public static bool MergeData()
    {
        var (left, right) = (GameEditorData.LoadJson_RoadID(RoadIDLeft), GameEditorData.LoadJson_RoadID(RoadIDRight));
        if (left.Count == 0 || right.Count == 0) return false;
        foreach (var (id, road) in right) left.TryAdd(id, road);
        GameEditorData.SaveJson(left, RoadID_MergePath);
        return true;
    }
}
