namespace FiveLanes.Game;

/// <summary>
/// A racer's place. While two racers drive side by side it changes again and again, so a new place counts only after it has held
/// for a while.
/// </summary>
public sealed class LastingPlace
{
    const float Holds = 0.4f;

    int place, next;
    float heldFor;

    /// <summary>Once a frame.</summary>
    /// <returns>Places won just now; below 0: lost.</returns>
    public int Look(int now)
    {
        heldFor = now == next ? heldFor + TimeManager.deltaTime : 0;
        next = now;
        if (heldFor < Holds || now == place) return 0;
        var won = place - now;
        var isFirst = place == 0;
        place = now;
        return isFirst ? 0 : won;
    }
}
