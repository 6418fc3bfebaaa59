namespace FiveLanes.Game;

/// <summary>Announces what the player has got on pages that show it themselves: by its sound alone.</summary>
public static class ShowDLGetPropPanel
{
    /// <summary>Takes the same as <see cref="ShowGetPanel"/>; nothing opens, so nobody is called back.</summary>
    public static void Init(IReadOnlyDictionary<int, int> dict, string path, string title, IOnGetRewardFinish? listener = null, Action<bool>? action = null) =>
        AudioManager.Instance.PlayAudio("GetReward", null, false, true, AudioType.Sound);
}
