namespace FiveLanes.Game;

/// <summary>Opens the page that shows what the player has got.</summary>
public static class ShowGetPanel
{
    /// <param name="dictionary">Item id to count, in the order of display.</param>
    /// <param name="title">"Rank" for an award of the board; anything else is the usual title.</param>
    /// <param name="listener">Called by the page's button, but not when the page closes by itself.</param>
    /// <param name="action">Called once, with true, when the page has closed.</param>
    public static void Init(IReadOnlyDictionary<int, int> dictionary, string path, string title, IOnGetRewardFinish? listener = null, Action<bool>? action = null) =>
        UIBoxBase.Open<CMGetPanel>(new GetPropContextInfo(dictionary, path, title, listener, action));
}
