using System.Drawing;

namespace FiveLanes.Game;

/// <summary>Those sums of <see cref="MathLib"/> that pages use.</summary>
public static class UIMath
{
    public static float Lerp(float from, float to, float factor) => MathLib.Lerp(from, to, factor);
    public static int ClampIndex(int val, int max) => MathLib.ClampIndex(val, max);
    public static int RepeatIndex(int val, int max) => MathLib.RepeatIndex(val, max);
    public static float WrapAngle(float angle) => MathLib.WrapAngle(angle);
    public static float Wrap01(float val) => MathLib.Wrap01(val);

    public static float SpringLerp(float strength, float deltaTime) => MathLib.SpringLerp(strength, deltaTime);
    public static float SpringLerp(float from, float to, float strength, float deltaTime) => MathLib.SpringLerp(from, to, strength, deltaTime);
    public static Vector2 SpringLerp(Vector2 from, Vector2 to, float strength, float deltaTime) => MathLib.SpringLerp(from, to, strength, deltaTime);
    public static Vector3 SpringLerp(Vector3 from, Vector3 to, float strength, float deltaTime) => MathLib.SpringLerp(from, to, strength, deltaTime);
    public static Quaternion SpringLerp(Quaternion from, Quaternion to, float strength, float deltaTime) => MathLib.SpringLerp(from, to, strength, deltaTime);
    public static Vector3 SpringDampen(ref Vector3 velocity, float strength, float deltaTime) => MathLib.SpringDampen(ref velocity, strength, deltaTime);
    public static Vector2 SpringDampen(ref Vector2 velocity, float strength, float deltaTime) => MathLib.SpringDampen(ref velocity, strength, deltaTime);

    public static RectangleF ConvertToTexCoords(RectangleF rect, int width, int height) => MathLib.ConvertToTexCoords(rect, width, height);
    public static float DistanceToRectangle(Vector2[] screenPoints, Vector2 mousePos) => MathLib.DistanceToRectangle(screenPoints, mousePos);
}
