namespace FiveLanes.Game;

/// <summary>Values on the way from min to max, t seconds after its start. After the total time they go on.</summary>
public static class Easing
{
    public static float InQuad(float t, float totaltime, float max, float min) => min + (max - min) * In(t / totaltime, 2);
    public static float OutQuad(float t, float totaltime, float max, float min) => min + (max - min) * Out(t / totaltime, 2);
    public static float InCubic(float t, float totaltime, float max, float min) => min + (max - min) * In(t / totaltime, 3);
    public static float OutCubic(float t, float totaltime, float max, float min) => min + (max - min) * Out(t / totaltime, 3);
    public static float InQuart(float t, float totaltime, float max, float min) => min + (max - min) * In(t / totaltime, 4);
    public static float OutQuart(float t, float totaltime, float max, float min) => min + (max - min) * Out(t / totaltime, 4);
    public static float InQuint(float t, float totaltime, float max, float min) => min + (max - min) * In(t / totaltime, 5);
    public static float OutQuint(float t, float totaltime, float max, float min) => min + (max - min) * Out(t / totaltime, 5);
    public static float InOutCubic(float t, float totaltime, float max, float min) => min + (max - min) * InOut(t / totaltime, 3);
    public static float InOutQuart(float t, float totaltime, float max, float min) => min + (max - min) * InOut(t / totaltime, 4);
    public static float InOutQuint(float t, float totaltime, float max, float min) => min + (max - min) * InOut(t / totaltime, 5);

    /// <summary>Returns the share of the way, 0 to 1, and ignores max and min.</summary>
    public static float InOutQuad(float t, float totaltime, float max, float min) => InOut(t / totaltime, 2);

    /// <summary>Swings out beyond both ends; a larger s swings further.</summary>
    public static float InOutBack(float t, float totaltime, float max, float min, float s)
    {
        var x = 2 * t / totaltime;
        var swing = 1.525f * s;
        var way = x < 1 ? x * x * ((swing + 1) * x - swing) : (x - 2) * (x - 2) * ((swing + 1) * (x - 2) + swing) + 2;
        return min + (max - min) / 2 * way;
    }

    static float In(float share, int power) => MathF.Pow(share, power);
    static float Out(float share, int power) => 1 - MathF.Pow(1 - share, power);
    static float InOut(float share, int power) => share < 0.5f ? In(2 * share, power) / 2 : (1 + Out(2 * share - 1, power)) / 2;
}
