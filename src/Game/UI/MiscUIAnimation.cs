namespace FiveLanes.Game;

/// <summary>Small decorations of pages.</summary>
public static class MiscUIAnimation
{
    /// <summary>Seconds that a text without a tween stays.</summary>
    const float TextTime = 3;

    /// <summary>Shows "+score" on the pages, where something stands in the runner's world.</summary>
    public static void UpdateScoreShow(SceneObject tf, int score, string path)
    {
        if (CameraManager.Instance.pMainCamera?.pCamera is not { } eye || UIManager.Instance.pUIPageRoot is not { } pages
            || World.Current.Assets.Template(path)?.Copy(pages) is not { } shown) return;
        shown.Name = "ObScore";
        var place = eye.WorldToScreen(tf.Position);
        var rect = shown.GetOrAdd<Rect>();
        rect.Pos = new Vector2(place.X, place.Y) - Rect.Page / 2;
        var text = shown.Find("GameScore");
        text?.Get<Label>()?.Text = "+" + score;
        rect.StartRoutine(End(shown, text?.Get<UITweenPosition>()?.duration ?? TextTime));
    }

    static IEnumerator<Wait> End(SceneObject shown, float time)
    {
        yield return Wait.Seconds(time);
        shown.Destroy();
    }
}
