namespace FiveLanes.Game;

/// <summary>Opens the runner game's page that shows what the player has got.</summary>
public static class ShowDLGetPropPanel
{
    /// <param name="dict">Item id to count, in the order of display.</param>
    /// <param name="path">Folder of the title's picture; empty: the usual title.</param>
    /// <param name="listener">Called by the page's button, but not when the page closes by itself.</param>
    /// <param name="action">Called once, with true, when the page has closed.</param>
    public static void Init(Dictionary<int, int> dict, string path = "", string title = "", IOnGetRewardFinish? listener = null, Action<bool>? action = null) =>
        UIBoxBase.Open<DLGetPropPanel>(new GetPropContextInfo(dict, path, title, listener, action));
}
