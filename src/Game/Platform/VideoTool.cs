namespace FiveLanes.Game;

/// <summary>Shows films over the whole screen. The game has none yet, so that only what follows a film happens.</summary>
public sealed class VideoTool : MonoSingleton<VideoTool>
{
    /// <param name="finished">Called after the delay, in seconds; without one at once.</param>
    public void PlayVideo(string name, Action finished, float delay) => StartRoutine(Play(finished, delay));

    public void PlayVideo<T>(string name, Action<T> finished, T value, float delay) => PlayVideo(name, () => finished(value), delay);

    static IEnumerator<Wait> Play(Action finished, float delay)
    {
        if (delay > 0) yield return Wait.Seconds(delay);
        finished();
    }
}
