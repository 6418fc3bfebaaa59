namespace FiveLanes.Game;

// Steps with a count, as in "2*3*4:2": two of the three alternatives. Only the level editor's tools know them.
public static partial class GameEditorData
{
    /// <summary>One road id for each step, whatever its count.</summary>
    public static List<string> GetGrammarFormat(string grammar) =>
        [.. grammar.Split('|').Select(step => Pick([.. step.Split(':')[0].Split('*')]))];

    /// <summary>Reports steps whose count isn't a number above 1.</summary>
    public static void GetGrammarFormatCount(string grammar, string key)
    {
        foreach (var step in grammar.Split('|'))
            if (step.Split(':') is var parts && parts.Length > 1 && !(parts.Length == 2 && int.TryParse(parts[1], out var count) && count > 1))
                Log.Error($"Error Format LevelID ID={key}");
    }

    /// <summary>
    /// The road ids joined with "|"; a step with a count gives that many, with the count "n" all of them in random order.
    /// </summary>
    public static string GetGrammarForRandom_Weights(string grammar) => string.Join('|', grammar.Split('|').SelectMany(step =>
    {
        var parts = step.Split(':');
        var choices = parts[0].Split('*').ToList();
        if (parts.Length == 1) return [Pick(choices)];
        var count = parts[1] == "n" ? choices.Count : int.TryParse(parts[1], out var number) ? number : 0;
        return RandomHelper.GetRandomList(choices, count);
    }));
}
