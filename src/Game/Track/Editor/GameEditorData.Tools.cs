namespace FiveLanes.Game;

// Look-ups for the level editor's tools.
public static partial class GameEditorData
{
    public static string GetGrammarForRandom(string grammar) => string.Join('|', GetGrammar(grammar));

    /// <summary>The largest key, at least 0. With a bound only those that don't come after it as texts.</summary>
    public static int GetMaxKey(IEnumerable<string> keys, string? max = null) =>
        keys.Where(key => max == null || string.CompareOrdinal(key, max) <= 0).Select(int.Parse).Append(0).Max();

    public static int GetMaxKey(IEnumerable<int> keys, int max = int.MaxValue) => keys.Where(key => key <= max).Append(0).Max();

    public static List<int> GetIntList(List<string> str) => str.ConvertAll(int.Parse);

    /// <summary>Template id to the file name of its path.</summary>
    public static OrderedDictionary<string, string> GetDicUnitPath(OrderedDictionary<string, UnitPathData> data) =>
        new(data.Select(row => KeyValuePair.Create(row.Key, row.Value.Path[(row.Value.Path.LastIndexOf('/') + 1)..])));

    /// <summary>The ids of all templates with this file name, each with a blank after it, or "Error.".</summary>
    public static string GetSearchID(string name, OrderedDictionary<string, UnitPathData> unitPath) =>
        string.Concat(GetDicUnitPath(unitPath).Where(file => file.Value == name).Select(file => file.Key + " ")) is { Length: > 0 } found ? found : "Error.";

    // Robots

    /// <summary>For each type of action the numbers that it takes.</summary>
    static readonly Func<int, bool>[] RobotActions = [n => n < 10, n => n < 400, n => n < 400, n => n == 1, n => n == 1, n => n == 1];

    public static OrderedDictionary<string, RobotAIData> LoadJson_RobotAI() => Load<RobotAIData>("Data/Json/UnitRobot");

    /// <returns>"Success.", or what is wrong with which robot.</returns>
    public static string RobotDataCheck(OrderedDictionary<string, RobotAIData> robots)
    {
        foreach (var (id, robot) in robots)
            foreach (var action in robot.Action.Split('|'))
                if (Fault(action.Split(':')) is { } fault) return fault + id;
        return "Success.";

        static string? Fault(string[] action)
        {
            if (action.Length != 2) return "Error Data Child ID =";
            if (!int.TryParse(action[0], out var type)) return "Error Data Key Not Int ID =";
            if (!int.TryParse(action[1], out var number)) return "Error Data Value Not Int ID =";
            if (type < 0 || type >= RobotActions.Length) return "Error Data Type ID=";
            return RobotActions[type](number) ? null : $"Error Data {type} ID=";
        }
    }
}
