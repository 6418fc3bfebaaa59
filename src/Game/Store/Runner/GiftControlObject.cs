namespace FiveLanes.Game;

/// <summary>What every package page has: what it was opened with, its effects, and the moment between the player's press and its end.</summary>
public sealed class GiftControlObject
{
    readonly List<int> mEffectIDs = [];
    UIBoxBase? uiBoxBase;

    public PackagePaymentInfo ppInfo { get; set; } = new();

    /// <summary>The player has pressed the button, and it counts once.</summary>
    public bool SureClick { get; set; }

    /// <summary>Shows the number of the goods.</summary>
    public UIText? TXTID { get; set; }

    /// <summary>Runs from the moment when the player has got the things.</summary>
    public Timer? ShowTime { get; set; }

    /// <summary>Its length in seconds.</summary>
    public float showTime { get; } = GameGlobalData.Instance.multipleGiftVanishTime;

    /// <summary>What was given last.</summary>
    public Dictionary<int, int> propDictionary { get; set; } = [];

    public void Init(UIBoxBase uiboxbase) => uiBoxBase = uiboxbase;

    /// <summary>Sparkles while the page is open.</summary>
    public void StartEffect()
    {
        Play("BG/EffectBg", "40092", loop: true);
        Play("BG/Effect", "libao_01", loop: true);
        Play("SureBtn/Effect", "libao_04", loop: true);
    }

    /// <summary>For the moment when the player gets the things.</summary>
    /// <returns>The effect's number; 0 when the page has no place for it.</returns>
    public int PlayGetEffect() => Play("BG/Effect3", "libao_02", loop: false);

    int Play(string place, string effect, bool loop)
    {
        if (uiBoxBase?.Object.Find(place) is not { } node) return 0;
        mEffectIDs.Add(MiscUIAnimationManager.Instance.PlayEffect(node, "Prefabs/Effects/" + effect, Vector3.One, loop).EffectID);
        return mEffectIDs[^1];
    }

    public void StopEffect()
    {
        foreach (var id in mEffectIDs) MiscUIAnimationManager.Instance.StopEffect(id);
        mEffectIDs.Clear();
    }

    /// <summary>Each tick, also while the game stands still.</summary>
    public void TimeControl() => ShowTime?.Update(TimeManager.unscaledDeltaTime);
}
