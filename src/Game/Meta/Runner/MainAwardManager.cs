namespace FiveLanes.Game;

/// <summary>Counts down to the award in the runner game's menu: at full speed while that menu waits for it, at half speed elsewhere.</summary>
public sealed class MainAwardManager : SystemBase
{
    public const int AWARD_WAIT_SECOND = 299;

    public static MainAwardManager Instance => World.Current.Single<MainAwardManager>();

    /// <summary>Seconds.</summary>
    public float AwardTimeLeft { get; set; } = AWARD_WAIT_SECOND;

    protected override void OnSystemUpdate(float deltaTime) => Count();

    /// <summary>For the menu, once a tick.</summary>
    /// <returns>The time left; nothing when the award is ready.</returns>
    public string AwardCountDown()
    {
        Count();
        var left = (int)AwardTimeLeft;
        return left > 0 ? $"{left / 60:00} : {left % 60:00}" : "";
    }

    void Count()
    {
        AwardTimeLeft -= TimeManager.deltaTime / 2;
        if (AwardTimeLeft < 1) AwardTimeLeft = 0;
    }
}
