namespace FiveLanes.Game;

// Words that don't belong in a child's game.
public sealed partial class RCUILogic
{
    const int LinesATick = 20;

    readonly HashSet<string> mListWords = [];

    public void PreLoadSensityWords() => GameInterface.Instance.DoRoutine(_ => LoadWords());

    IEnumerator<Wait> LoadWords()
    {
        yield return Wait.EndOfTick;
        var text = World.Current.Assets.Text("Data/SensitiveWordLibrary");
        if (text == null) Log.Info("Data/SensitiveWordLibrary is missing");
        foreach (var lines in (text ?? "").Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries).Chunk(LinesATick))
        {
            mListWords.UnionWith(lines);
            yield return Wait.EndOfTick;
        }
    }

    /// <summary>Whether a text contains a word that is refused in names on the leaderboard.</summary>
    public bool SensityWords(string text)
    {
        Log.Info($"{mListWords.Count} words are refused");
        return mListWords.Any(text.Contains);
    }
}
