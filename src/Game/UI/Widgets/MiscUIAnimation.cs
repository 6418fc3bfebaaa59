namespace FiveLanes.Game;

/// <summary>Small decorations of pages: effects, numbers that fly off, a thing that flies to its place.</summary>
public static class MiscUIAnimation
{
    /// <summary>Seconds after which things without a time of their own go.</summary>
    const float EffectTime = 2, BonusTime = 1, TextTime = 3;

    const float FlightTime = 1; // seconds

    /// <summary>Plays an effect that goes by itself.</summary>
    /// <returns>Seconds until then.</returns>
    public static float EffectStaticPlay(SceneObject tf, string Path, Vector3 scale)
    {
        if (EffectPlay(tf, Path, scale, loop: true) is { } shown) EndAfter(shown, EffectTime);
        return EffectTime;
    }

    /// <summary>Plays an effect on a page or right behind it, also in a pause.</summary>
    /// <returns>Null without a template.</returns>
    public static SceneObject? EffectPlay(SceneObject tf, string path, Vector3 scale, bool loop = false, bool behind = false)
    {
        if (World.Current.Assets.Template(path)?.Copy(tf) is not { } shown) return null;
        shown.LocalPosition = Vector3.Zero;
        shown.LocalScale = scale;
        shown.SetActive(true);
        foreach (var particles in shown.GetAllBelow<Particles>(inactive: true))
        {
            particles.RealTime = true;
            if (behind) particles.SortingOrder = -1;
        }
        if (!loop) EndAfter(shown, ParticleUtil.GetPSPlayTime(shown) is > 0 and var time ? time : EffectTime);
        return shown;
    }

    /// <summary>Lets a thing of a page fly in from a point of the runner's world.</summary>
    public static void HPAnimationShow(SceneObject thing, Vector3 from)
    {
        if (CameraManager.Instance.pMainCamera?.pCamera is not { } eye || thing.Parent?.Get<Rect>() is not { } home) return;
        var place = eye.WorldToScreen(from);
        if (home.PointFromScreen(new(place.X, place.Y)) is { } start) UITweenPosition.Begin(thing, FlightTime, new(start, 0), Vector3.Zero);
    }

    /// <summary>Lets pictures like this one fly to another place of a page, one after the other.</summary>
    /// <param name="over">Lies above all that they pass.</param>
    /// <returns>Seconds until the last one is there.</returns>
    public static float Fly(SceneObject picture, SceneObject goal, SceneObject over)
    {
        const int count = 5;
        const float apart = 0.08f; // seconds
        for (var i = 0; i < count; i++)
        {
            var flying = picture.Copy(over);
            foreach (var label in flying.Children) label.SetActive(false);
            flying.Position = picture.Position;
            flying.GetOrAdd<Fader>().TakesPointer = false;
            var flight = UITweenTransform.Begin(flying, FlightTime, picture, goal);
            (flight.delay, flight.method) = (i * apart, UITweenerBase.Method.EaseInOut);
            EndAfter(flying, flight.delay + FlightTime);
        }
        return FlightTime + (count - 1) * apart;
    }

    /// <summary>Shows "+score" on an element of a page.</summary>
    public static void BounsFontShow(SceneObject parent, int score, string path) =>
        ShowScore(parent, score, path, "BounsChild/BounsTxt", "BounsChild", BonusTime);

    /// <summary>Shows "+score" on the pages, where something stands in the runner's world.</summary>
    public static void UpdateScoreShow(SceneObject tf, int score, string path)
    {
        if (CameraManager.Instance.pMainCamera?.pCamera is not { } eye || UIManager.Instance.pUIPageRoot is not { } pages
            || ShowScore(pages, score, path, "GameScore", "GameScore", TextTime) is not { } shown) return;
        var place = eye.WorldToScreen(tf.Position);
        shown.GetOrAdd<Rect>().Pos = new Vector2(place.X, place.Y) - Rect.Page / 2;
    }

    static SceneObject? ShowScore(SceneObject parent, int score, string path, string text, string moving, float time)
    {
        if (World.Current.Assets.Template(path)?.Copy(parent) is not { } shown) return null;
        shown.Find(text)?.Get<Label>()?.Text = "+" + score;
        EndAfter(shown, shown.Find(moving)?.Get<UITweenPosition>()?.duration ?? time);
        return shown;
    }

    static void EndAfter(SceneObject shown, float time)
    {
        GameInterface.Instance.DoRoutine(_ => End());

        IEnumerator<Wait> End()
        {
            yield return Wait.RealSeconds(time);
            shown.Destroy();
        }
    }
}

public static class MiscUIDOAnimation
{
    const float PressTime = 0.1f; // seconds

    /// <summary>Lets a large round button spring back from a press that is already over.</summary>
    public static void BtnDownAnimation(SceneObject go) => UITweenScale.Begin(go, PressTime, new(0.7f), Vector3.One);
}

public static class MiscTweenAnimation
{
    /// <summary>Shakes the boss's bar, or whatever its tweens do.</summary>
    public static void BossHpShake(SceneObject go) => go.Get<PlayTween>()?.Play(true);
}

public static class ParticleUtil
{
    /// <summary>Seconds until the last particle of an effect has gone; endless ones don't count.</summary>
    public static float GetPSPlayTime(SceneObject transform) =>
        transform.GetAllBelow<Particles>().Select(static particles => particles.Duration).DefaultIfEmpty().Max();
}
