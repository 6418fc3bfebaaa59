namespace FiveLanes.Game;

/// <summary>What every package page has: what it was opened with, its effects, and the moment between the player's press and its end.</summary>
public sealed class GiftControlObject
{
    static readonly string[] Effects = ["BG/EffectBg", "BG/Effect", "SureBtn/Effect"];
    const string GetEffect = "BG/Effect3";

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

    public void StartEffect() => Play(true, Effects);
    public void StopEffect() => Play(false, [.. Effects, GetEffect]);

    /// <summary>For the moment when the player gets the things.</summary>
    public void PlayGetEffect() => Play(true, GetEffect);

    void Play(bool on, params string[] effects)
    {
        foreach (var effect in effects) uiBoxBase?.Object.Find(effect)?.SetActive(on);
    }

    /// <summary>Each tick, also while the game stands still.</summary>
    public void TimeControl() => ShowTime?.Update(TimeManager.unscaledDeltaTime);
}
