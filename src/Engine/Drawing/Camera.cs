using System.Numerics;

namespace FiveLanes.Engine;

public enum ClearWith { Sky, Color, Depth, Nothing }

/// <summary>An eye at its object's place that looks along its forward axis.</summary>
public sealed class Camera : Component
{
    // The view angle now and before the last physics step, for pictures between two steps.
    float view = 60, viewBefore;
    long steppedAt = -1;

    /// <summary>Layers that it sees.</summary>
    [Template] public int Mask { get; set; } = -1;

    /// <summary>Lower ones draw first.</summary>
    [Template] public float Order { get; set; }

    /// <summary>Degrees from the lower to the upper edge.</summary>
    [Template]
    public float FieldOfView
    {
        get => view;
        set
        {
            var clock = World.Home.Clock;
            if (!clock.InStep) steppedAt = -1;
            else if (steppedAt != clock.Steps) (steppedAt, viewBefore) = (clock.Steps, view);
            view = value;
        }
    }

    /// <summary>Smears what lies off the middle, as a fast ride does: by this share of its distance from there.</summary>
    public float Blur { get; set; }

    [Template] public bool Orthographic { get; set; }

    /// <summary>Half the height that an orthographic eye sees.</summary>
    [Template] public float OrthographicSize { get; set; } = 5;

    [Template] public float Near { get; set; } = 0.3f;
    [Template] public float Far { get; set; } = 1000;

    /// <summary>By layer: things that are farther away are left out; 0: none are.</summary>
    public float[] CullDistances { get; } = new float[32];

    [Template] public ClearWith Clear { get; set; } = ClearWith.Sky;
    [Template] public Color Background { get; set; } = Color.Clear;

    /// <summary>Draws into a picture instead of the window.</summary>
    public RenderTexture? Target { get; set; }

    /// <summary>Share of the window's width that it fills, from the left.</summary>
    public float Width { get; set; } = 1;

    /// <summary>Light of its own, for models shown on pages.</summary>
    public Light? Light { get; set; }

    /// <summary>Draws what it sees in the one order of pages, without sky and fog.</summary>
    [Template] public bool DrawsPages { get; set; }

    public float Aspect => Target == null ? 16f / 9 * Width : (float)Target.Width / Target.Height;

    /// <summary>From the world to the eye at its present place, whatever its object's size.</summary>
    public Matrix4x4 View => ViewFrom(Object.Position, Object.Rotation);

    internal static Matrix4x4 ViewFrom(Vector3 eye, Quaternion turn) =>
        Matrix4x4.CreateTranslation(-eye) * Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(turn));

    /// <summary>Left-handed, depth 0 to 1.</summary>
    public Matrix4x4 Projection => Project(view);

    /// <summary>For a picture between two physics steps.</summary>
    public Matrix4x4 DrawnProjection =>
        Project(steppedAt == Object.World.Clock.Steps ? float.Lerp(viewBefore, view, Object.World.Clock.Blend) : view);

    Matrix4x4 Project(float view) => Orthographic
        ? Matrix4x4.CreateOrthographicLeftHanded(OrthographicSize * 2 * Aspect, OrthographicSize * 2, Near, Far)
        : Matrix4x4.CreatePerspectiveFieldOfViewLeftHanded(view * MathF.PI / 180, Aspect, Near, Far);

    /// <summary>A point in the world on the screen: pixels of a 1280 × 720 window from the lower left, z the distance ahead.</summary>
    public Vector3 WorldToScreen(Vector3 point)
    {
        var seen = Vector4.Transform(new Vector4(point, 1), View * Projection);
        var w = seen.W == 0 ? 1 : seen.W;
        return new((seen.X / w + 1) * 640 * Width, (seen.Y / w + 1) * 360, Vector3.Transform(point, View).Z);
    }

    /// <summary>The opposite of <see cref="WorldToScreen"/>.</summary>
    public Vector3 ScreenToWorld(Vector3 point)
    {
        var high = Orthographic ? OrthographicSize : MathF.Tan(view * MathF.PI / 360) * point.Z;
        var seen = new Vector3((point.X / (640 * Width) - 1) * high * Aspect, (point.Y / 360 - 1) * high, point.Z);
        return Object.Position + Vector3.Transform(seen, Object.Rotation);
    }
}
