namespace FiveLanes.Game;

/// <summary>
/// Shows films over the whole screen: templates under Prefabs/Film that move by themselves. A click ends one early. When the game
/// state changes, the film ends, too, and what was to follow doesn't come.
/// </summary>
public sealed class VideoTool : MonoSingleton<VideoTool>
{
    /// <param name="name">As in "1101.mp4". Without such a film only what follows it happens.</param>
    /// <param name="finished">Called this many seconds after the film's end.</param>
    public void PlayVideo(string name, Action? finished = null, float delay = 0) => StartRoutine(Play(name, finished, delay));

    public void PlayVideo<T>(string name, Action<T> finished, T value, float delay) => PlayVideo(name, () => finished(value), delay);

    static IEnumerator<Wait> Play(string name, Action? finished, float delay)
    {
        var state = GameStateManager.Instance.pCurrentGS;
        if (World.Current.Assets.Template("Prefabs/Film/" + Path.GetFileNameWithoutExtension(name)) is { } template)
        {
            var film = Show(template);
            var left = film.Get<Film>()?.Length ?? 0;
            while ((left -= TimeManager.unscaledDeltaTime) > 0 && !World.Current.Pointer.IsPressed && IsOn()) yield return Wait.Tick;
            film.Destroy();
            if (!IsOn()) yield break;
            // Films end in white: what follows comes out of it.
            var white = Show(World.Current.Assets.Template("Prefabs/Film/Parts/White")!);
            white.Get<UITweenAlpha>()!.AddOnFinished(_ => white.Destroy());
        }
        if (delay > 0) yield return Wait.Seconds(delay);
        if (IsOn()) finished?.Invoke();

        bool IsOn() => GameStateManager.Instance.pCurrentGS == state;

        // Over all pages.
        static SceneObject Show(SceneObject template)
        {
            var shown = template.Copy(UIManager.Instance.pUIPageRoot);
            shown.GetOrAdd<Canvas>().SortingOrder = short.MaxValue;
            return shown;
        }
    }
}

public sealed class Film : Component
{
    /// <summary>Seconds.</summary>
    public float Length;
}
