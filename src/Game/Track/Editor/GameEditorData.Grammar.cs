namespace FiveLanes.Game;

// Texts that say which roads follow each other: steps joined with "|", a step with alternatives joined with "*".
public static partial class GameEditorData
{
    /// <summary>
    /// One road id for each step. Choices in a row avoid the one or two made just before; a fixed step between them forgets those.
    /// </summary>
    public static List<string> GetGrammar(string grammar)
    {
        var roads = new List<string>();
        string older = "", newer = "";
        foreach (var step in grammar.Split('|'))
        {
            if (!step.Contains('*'))
            {
                older = newer = "";
                roads.Add(step);
                continue;
            }
            var choices = step.Split('*').ToList();
            // After two choices, a step with two alternatives takes its first.
            var road = older != "" && choices.Count <= 2 ? choices[0] : Pick(choices, older, newer);
            (older, newer) = (newer, road);
            roads.Add(road);
        }
        return roads;
    }

    /// <summary>Draws one of the choices, not an excepted one unless all are.</summary>
    static string Pick(List<string> choices, params ReadOnlySpan<string> except)
    {
        var left = new List<string>();
        foreach (var choice in choices)
            if (!except.Contains(choice)) left.Add(choice);
        if (left.Count == 0) left = choices;
        return left[RandomHelper.GetRandom(left.Count)];
    }

    /// <summary>The road ids of each road's chain. Choices are made here, once for the run, and none repeats the one before.</summary>
    public static OrderedDictionary<string, List<string>> LoadJson_RoadChain(OrderedDictionary<string, RoadIDData> roads)
    {
        var chains = new OrderedDictionary<string, List<string>>();
        foreach (var (id, road) in roads)
        {
            var last = "";
            chains[id] = [.. road.Chain.Split('|').Select(step => step.Contains('*') ? last = Pick([.. step.Split('*')], last) : step)];
        }
        return chains;
    }

    /// <summary>The roads of each group; "0" is no group.</summary>
    public static OrderedDictionary<string, RoadGroup> LoadJson_RoadGroup(OrderedDictionary<string, RoadIDData> roads)
    {
        var groups = new OrderedDictionary<string, RoadGroup>();
        foreach (var (id, road) in roads)
            foreach (var group in road.pGroup())
            {
                if (group == "0") continue;
                if (!groups.TryGetValue(group, out var members)) groups[group] = members = new();
                members.Data.Add(id);
            }
        return groups;
    }
}
