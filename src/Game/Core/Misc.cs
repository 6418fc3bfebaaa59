namespace FiveLanes.Game;

/// <summary>Small sums about places, directions and the screen.</summary>
public static class Misc
{
    // The part of the remaining way that MoveToPosition covers in a second.
    const float RiseSpeed = 3, MoveSpeed = 2;

    public static float Abs(float value) => MathF.Abs(value);
    public static int Abs(int value) => Math.Abs(value);
    public static int ClampMin(int min, int val) => Math.Max(min, val);
    public static float ClampMin(float min, float val) => Math.Max(min, val);

    /// <summary>Rounds to this number of decimal places, halves to the even neighbour.</summary>
    public static float Round(float v, int length)
    {
        var places = MathF.Pow(10, length);
        return MathF.Round(v * places) / places;
    }

    /// <summary>Above 0: both look the same way.</summary>
    public static float CalculateSpaceRelation(Vector3 fDir, Vector3 cDir) => Vector3.Dot(fDir, cDir);

    /// <summary>1 or -1 for the side, 0 for nearly square.</summary>
    public static int CalculateVectorSide(Vector3 srcDir, Vector3 targetUp) =>
        Vector3.Dot(srcDir, targetUp) switch { >= 0.01f => 1, <= -0.01f => -1, _ => 0 };

    /// <summary>Moves a part of the way there; only up or down while the heights differ by 1 or more.</summary>
    public static Vector3 MoveToPosition(Vector3 place, Vector3 to, float deltaTime) => MathF.Abs(to.Y - place.Y) >= 1
        ? place with { Y = float.Lerp(place.Y, to.Y, Math.Clamp(RiseSpeed * deltaTime, 0, 1)) }
        : Vector3.Lerp(place, to, Math.Clamp(MoveSpeed * deltaTime, 0, 1));

    /// <summary>How much to stretch a picture of this size so that it fills a camera's view at a distance.</summary>
    public static Vector3 GetCameraPerspectiveSize(Camera camera, float size, float distance, float screenWidth, float screenHeight)
    {
        var height = Round(2 * MathF.Tan(float.DegreesToRadians(camera.FieldOfView) / 2) * distance / size, 1);
        return new(Round(screenWidth / screenHeight * height, 1), height, 1);
    }

    /// <summary>A picture as wide as the screen, whose width counts as 1280, but no wider than the limit.</summary>
    public static void CalculateScreenHorizontalSize(float aspect, float maxWidth, out float width, out int height)
    {
        width = Math.Min(GameParam.DEFAULT_SCREEN_WIDTH, maxWidth);
        height = (int)MathF.Round(width / aspect);
    }

    public static bool IsAplhaTexture(Texture texture) => !texture.IsOpaque;

    /// <summary>The same object, or both null or destroyed.</summary>
    public static bool EqualsGameObject(SceneObject? a, SceneObject? b) => a.Alive() ? a == b : !b.Alive();
}
