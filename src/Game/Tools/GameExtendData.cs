namespace FiveLanes.Game;

/// <summary>What the level editor's windows call. This part checks its tables against each other.</summary>
public static partial class GameExtendData
{
    const string Success = "Success.", Error = "Error.";

    /// <summary>Templates with a special meaning: the BaseData of their things names a unit, or a task.</summary>
    const string TriggerPoint = "40034", TaskPoint = "40134";

    /// <summary>Stops at the first fault, and reports it.</summary>
    /// <returns>"Success." or "Error."</returns>
    public static string GetCheckData(
        OrderedDictionary<string, LevelIDData> levels, OrderedDictionary<string, RoadIDData> roads,
        OrderedDictionary<string, UnitInfoDetail> units, OrderedDictionary<string, UnitPathData> paths, OrderedDictionary<string, TaskIDData> tasks)
    {
        foreach (var (id, level) in levels) GameEditorData.GetGrammarFormatCount(level.Grammar, id);
        var check = new Check(roads, units, paths, tasks);
        (string Prefix, Func<string?> FirstFault)[] checks =
        [
            ("Error UnitRoad RoadID:", check.RoadUnits),
            ("Error UnitRoad PropID:", check.PropUnits),
            ("Error UnitRoad TriggerID:", check.TriggerPoints),
            ("Error TaskID ID:", check.Tasks),
            ("Error UnitRoad TaskID:", check.TaskPoints),
            ("Error UnitRoad:", check.Templates),
            ("Error RoadID:", () => FirstUnknown(roads, road => road.pDList(), check.AllUnits)),
            ("Error LevelID:", () => FirstUnknown(levels, level => GameEditorData.GetGrammar(level.Grammar), roads.Keys)),
            ("Error LevelIDFormat:", () => FirstUnknown(levels, level => GameEditorData.GetGrammarFormat(level.Grammar), roads.Keys)),
            ("Error ChainCheck RoadID:", check.Chains),
            ("Error TaskCheck RoadID:", check.TaskRoads),
        ];
        foreach (var (prefix, firstFault) in checks)
            if (firstFault() is { } id)
            {
                Log.Warning(prefix + id);
                return Error;
            }
        return Success;
    }

    // Small questions that other checks ask too

    /// <summary>Templates of all things in a unit.</summary>
    public static List<string> GetCheckListData(string _unit, OrderedDictionary<string, UnitInfoDetail> unitRoad) =>
        unitRoad[_unit].Data.ConvertAll(part => part.CID);

    /// <summary>Units of a road.</summary>
    public static List<string> GetCheckListData(string _unit, OrderedDictionary<string, RoadIDData> roadID) => roadID[_unit].pDList();

    public static bool unitRoad_HadTaskPoint(string keys, OrderedDictionary<string, UnitInfoDetail> unitRoad) =>
        GetCheckListData(keys, unitRoad).Contains(TaskPoint);

    /// <summary>All roads that a chain names, each once.</summary>
    public static List<string> StarVerSplitStatistics(string str) => [.. str.Split('|', '*').Distinct()];

    /// <summary>The first alternative of each step of a chain.</summary>
    public static List<string> StarVerFirstSplit(string str) => [.. str.Split('|').Select(step => step.Split('*')[0])];

    /// <summary>The first row that names something unknown, or no number.</summary>
    static string? FirstUnknown<T>(OrderedDictionary<string, T> table, Func<T, List<string>> names, ICollection<string> known) =>
        table.FirstOrDefault(row => !names(row.Value).All(name => int.TryParse(name, out _) && known.Contains(name))).Key;

    /// <summary>Each check gives the id of the first faulty row, or null.</summary>
    sealed class Check(
        OrderedDictionary<string, RoadIDData> roads, OrderedDictionary<string, UnitInfoDetail> units,
        OrderedDictionary<string, UnitPathData> paths, OrderedDictionary<string, TaskIDData> tasks)
    {
        /// <summary>Units without road pieces, and all units of either kind.</summary>
        readonly List<string> propUnits = [.. units.Keys.Where(id => !Below(id, GameEditorData.UnitRoadMaxID) && Below(id, GameEditorData.UnitPropMaxID))];
        public List<string> AllUnits { get; } = [.. units.Keys.Where(id => Below(id, GameEditorData.UnitPropMaxID))];

        static bool Below(string id, string bound) => string.CompareOrdinal(id, bound) < 0;

        int RoadPieces(string unit) =>
            GetCheckListData(unit, units).Distinct().Count(id => Below(id, GameEditorData.RoadDetailMaxID) && paths.ContainsKey(id));

        /// <summary>The first unit with a part of this kind that names something unknown.</summary>
        string? FirstLost(string kind, Func<string, bool> known) =>
            AllUnits.FirstOrDefault(id => units[id].Data.Any(part => part.CID == kind && !known(part.BaseData)));

        public string? RoadUnits() => AllUnits.FirstOrDefault(id => !propUnits.Contains(id) && RoadPieces(id) != 1);

        public string? PropUnits() => propUnits.FirstOrDefault(id => RoadPieces(id) > 0);

        public string? TriggerPoints()
        {
            if (propUnits.FirstOrDefault(id => units[id].Data.Any(part => part.CID == TriggerPoint)) is { } misplaced)
                Log.Error("Error UnitRoadProps ID=" + misplaced);
            else if (FirstLost(TriggerPoint, propUnits.Contains) is { } lost) Log.Error("Error UnitRoadRoads ID=" + lost);
            else return null;
            return TriggerPoint;
        }

        public string? Tasks()
        {
            var faulty = tasks.FirstOrDefault(row => !IsSound(row.Value)).Key;
            if (faulty != null) Log.Error("Error TaskID=" + faulty);
            return faulty;

            static bool IsSound(TaskIDData task) => task.UseCompound == "0"
                ? int.TryParse(task.TaskCount, out var count) && count >= 1 && task.TaskStyle != "0"
                : task.CompoundStyle.Split('|').Length == task.CompoundCount.Split('|').Length;
        }

        public string? TaskPoints()
        {
            if (FirstLost(TaskPoint, tasks.ContainsKey) is not { } lost) return null;
            Log.Error("Error UnitRoadRoads ID=" + lost);
            return TaskPoint;
        }

        public string? Templates() =>
            AllUnits.FirstOrDefault(id => !units[id].Data.All(part => Below(part.CID, GameEditorData.PropDetailMaxID) && paths.ContainsKey(part.CID)));

        // Roads that wait for a task: only they have a chain, and one task point

        static bool HasChain(RoadIDData road) => StarVerFirstSplit(road.Chain)[0] != "";
        static List<string> Links(RoadIDData road) => StarVerSplitStatistics(road.Chain);

        public string? Chains() =>
            First(road => HasChain(road) && !Links(road).All(roads.ContainsKey) ? "Error Chain." : null)
            ?? First(road => (road.Mode, HasChain(road)) switch
            {
                ("0", true) => "Error NoTask Chain.",
                ("1", false) => "Error Task Chain.",
                ("0" or "1", _) => null,
                _ => "Error Task.",
            });

        public string? TaskRoads() =>
            FirstMisplaced(road => HasChain(road) && Links(road).Any(link => CountTaskPoints(roads[link]) > 0))
            ?? FirstMisplaced(road => road.Mode == "0" && CountTaskPoints(road) > 1)
            ?? FirstMisplaced(road => road.Mode == "1" && CountTaskPoints(road) != 1);

        string? FirstMisplaced(Func<RoadIDData, bool> isFaulty) => First(road => isFaulty(road) ? "Error TaskPoint." : null);

        int CountTaskPoints(RoadIDData road) => road.pDList().Count(unit => unitRoad_HadTaskPoint(unit, units));

        /// <summary>The first road with a fault, which is reported.</summary>
        string? First(Func<RoadIDData, string?> fault)
        {
            foreach (var (id, road) in roads)
                if (fault(road) is { } message)
                {
                    Log.Error(message);
                    return id;
                }
            return null;
        }
    }
}
