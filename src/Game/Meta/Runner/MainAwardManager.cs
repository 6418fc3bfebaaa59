namespace FiveLanes.Game;

/// <summary>Counts down to the award in the runner game's menu: at full speed while that menu waits for it, at half speed elsewhere.</summary>
public sealed class MainAwardManager : SystemBase
{
    public const int AWARD_WAIT_SECOND = 299;

    public static MainAwardManager Instance => World.Current.Single<MainAwardManager>();

    /// <summary>Seconds.</summary>
    public float AwardTimeLeft { get; set; } = AWARD_WAIT_SECOND;

    // The time left, as it was shown last
    public float Minutes { get; set; }
    public float Seconds { get; set; }

    protected override void OnSystemUpdate(float deltaTime) => Count();

    /// <summary>For the menu, once a tick.</summary>
    /// <returns>The time left; nothing when the award is ready.</returns>
    public string AwardCountDown()
    {
        Count();
        var left = (int)AwardTimeLeft;
        (Minutes, Seconds) = (left / 60, left % 60);
        return left > 0 ? $"{Minutes:00} : {Seconds:00}" : "";
    }

    void Count()
    {
        AwardTimeLeft -= TimeManager.deltaTime / 2;
        if (AwardTimeLeft < 1) AwardTimeLeft = 0;
    }
}
