namespace FiveLanes.Game;

/// <summary>Parts of a road that tilt one after the other. Times in seconds.</summary>
public sealed class PlatformRiseTriggerPoint : RoadTriggerPointBase
{
    public SceneObject[] mRotateRoads = [];
    /// <summary>The angles to which each part turns.</summary>
    public Vector3[] mRotateTarget = [];
    /// <summary>Time from the start of one part to the start of the next.</summary>
    public float mDelayTime;
    public float mRotateTime;

    Quaternion[] mRotateOriginal = [];

    protected override void OnInit()
    {
        base.OnInit();
        mRotateOriginal = [.. mRotateRoads.Select(part => part.LocalRotation)];
    }

    protected override void OnReset()
    {
        base.OnReset();
        for (var i = 0; i < mRotateRoads.Length; i++) mRotateRoads[i].LocalRotation = mRotateOriginal[i];
    }

    protected override bool OnUpdateTrigger(Vector3 deltaDis)
    {
        if (Math.Abs(deltaDis.X) > mDetectRange) return false;
        for (var i = 0; i < mRotateRoads.Length; i++) StartRoutine(Tilt(mRotateRoads[i], Turn.FromEuler(mRotateTarget[i]), i * mDelayTime));
        return true;
    }

    IEnumerator<Wait> Tilt(SceneObject part, Quaternion target, float delay)
    {
        if (delay > 0) yield return Wait.Seconds(delay);
        var from = part.LocalRotation;
        for (var time = 0f; time < mRotateTime; time += TimeManager.deltaTime)
        {
            part.LocalRotation = Quaternion.Slerp(from, target, time / mRotateTime);
            yield return Wait.Tick;
        }
        part.LocalRotation = target;
    }
}
