namespace FiveLanes.Game;

/// <summary>What happens to the player and moves the race's camera.</summary>
public enum CameraEvent { Other, Strip, StartBoost, TapBoost, LaneChange, Bend, Flight, InSky, Blast, JumpBomb }

/// <summary>
/// One value of the race's camera, such as its place. Events ask for it and take back only what they asked for: what still holds
/// then shows, and in the end the camera's own value.
/// </summary>
/// <param name="choose">Which of two wishes shows, the later one second.</param>
public class CameraWishes<T>(Func<T, T, T> choose) where T : struct, IEquatable<T>
{
    readonly List<(CameraEvent Cause, T Value)> wishes = [];

    /// <summary>The camera's own value.</summary>
    public T Rest { get; set; }

    /// <summary>Where the camera still eases to.</summary>
    public T? Goal { get; private set; }

    /// <summary>Share of the way that is left, per second.</summary>
    public float Rate { get; private set; }

    public bool IsAskedBy(CameraEvent cause) => wishes.Exists(wish => wish.Cause == cause);

    public void Ask(CameraEvent cause, T value, float rate)
    {
        wishes.RemoveAll(wish => wish.Cause == cause);
        wishes.Add((cause, value));
        Settle(rate);
    }

    public void TakeBack(CameraEvent cause, float rate)
    {
        wishes.RemoveAll(wish => wish.Cause == cause);
        Settle(rate);
    }

    /// <summary>A wish that others hide doesn't change how fast the camera moves.</summary>
    void Settle(float rate)
    {
        var shown = wishes.Count == 0 ? Rest : wishes.Select(wish => wish.Value).Aggregate(choose);
        if (!shown.Equals(Goal)) Rate = rate;
        Goal = shown;
    }

    /// <summary>Stays as it is until something else is asked or taken back.</summary>
    public void Stop() => Goal = null;

    /// <summary>Forgets all wishes.</summary>
    public void Clear()
    {
        wishes.Clear();
        Stop();
    }
}
