namespace FiveLanes.Game;

/// <summary>A distance, height or view: the largest shows, so that no event hides what another one wants to be seen.</summary>
public sealed class CameraReach() : CameraWishes<float>(MathF.Max)
{
    /// <summary>Counts as reached when nearer than this.</summary>
    const float Arrived = 0.05f;

    /// <summary>One step nearer to what is asked for.</summary>
    public float Step(float now)
    {
        if (Goal is not { } goal) return now;
        now += (goal - now) * SEHCameraManage.Share(Rate);
        if (MathF.Abs(goal - now) > Arrived) return now;
        Stop();
        return goal;
    }
}
