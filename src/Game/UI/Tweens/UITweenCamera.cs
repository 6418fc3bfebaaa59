namespace FiveLanes.Game;

/// <summary>Half the height that an orthographic camera sees.</summary>
public sealed class UITweenOrthoSize : PartTween<Camera>
{
    public UITweenOrthoSize() => from = to = 1;

    public Camera? cachedCamera => Part;

    protected override float Read(Camera camera) => camera.OrthographicSize;
    protected override void Write(Camera camera, float value) => camera.OrthographicSize = value;

    public override void SetStartToCurrentValue() => from = value;
    public override void SetEndToCurrentValue() => to = value;

    public static UITweenOrthoSize Begin(SceneObject go, float duration, float to) => Begin<UITweenOrthoSize>(go, duration, null, to);
}

/// <summary>Field of view in degrees.</summary>
public sealed class UITweenFOV : PartTween<Camera>
{
    public UITweenFOV() => from = to = 45;

    public Camera? cachedCamera => Part;

    protected override float Read(Camera camera) => camera.FieldOfView;
    protected override void Write(Camera camera, float value) => camera.FieldOfView = value;

    public static UITweenFOV Begin(SceneObject go, float duration, float to) => Begin<UITweenFOV>(go, duration, null, to);
}
