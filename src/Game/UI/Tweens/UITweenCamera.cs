namespace FiveLanes.Game;

public sealed class UITweenOrthoSize : FloatTween
{
    public UITweenOrthoSize() => from = to = 1;

    public Camera? cachedCamera => Object.Get<Camera>();

    public override float value
    {
        get => cachedCamera?.OrthographicSize ?? 0;
        set
        {
            if (cachedCamera is { } camera) camera.OrthographicSize = value;
        }
    }

    public static UITweenOrthoSize Begin(SceneObject go, float duration, float to) => Begin<UITweenOrthoSize>(go, duration, null, to);
}

/// <summary>Field of view in degrees.</summary>
public sealed class UITweenFOV : FloatTween
{
    public UITweenFOV() => from = to = 45;

    public Camera? cachedCamera => Object.Get<Camera>();

    public override float value
    {
        get => cachedCamera?.FieldOfView ?? 0;
        set
        {
            if (cachedCamera is { } camera) camera.FieldOfView = value;
        }
    }

    public static UITweenFOV Begin(SceneObject go, float duration, float to) => Begin<UITweenFOV>(go, duration, null, to);
}
