namespace FiveLanes.Game;

/// <summary>A platform that trembles and then sinks.</summary>
public sealed class PlatformTriggerPoint : RoadTriggerPointBase
{
    // Seconds
    const float CalmTime = 0.2f, TrembleTime = 0.3f;

    static readonly Vector3 Tremble = new(0.2f, 0.2f, 0.1f);

    public Vector3 mTargetDelta = new(0, -10, 0);
    public float mMoveTime = 0.8f;

    protected override bool OnUpdateTrigger(Vector3 deltaDis)
    {
        if (Math.Abs(deltaDis.X) > mDetectRange) return false;
        StartRoutine(Sink());
        return true;
    }

    IEnumerator<Wait> Sink()
    {
        yield return Wait.Seconds(CalmTime);
        var from = Object.LocalPosition;
        for (var time = 0f; time < TrembleTime; time += TimeManager.deltaTime)
        {
            var way = new Vector3(RandomHelper.GetRandom(-1f, 1f), RandomHelper.GetRandom(-1f, 1f), RandomHelper.GetRandom(-1f, 1f));
            Object.LocalPosition = from + Tremble * way * (1 - time / TrembleTime);
            yield return Wait.Tick;
        }
        for (var time = 0f; time < mMoveTime; time += TimeManager.deltaTime)
        {
            Object.LocalPosition = from + mTargetDelta * MathF.Pow(2, 10 * (time / mMoveTime - 1));
            yield return Wait.Tick;
        }
        Object.LocalPosition = from + mTargetDelta;
    }
}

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

/// <summary>The beginning of a path through the air. It doesn't carry anybody yet.</summary>
public sealed class GoPathTriggerPoint : RoadTriggerPointBase
{
    protected override void OnReset() { }

    protected override bool OnUpdateTrigger(Vector3 deltaDis) => deltaDis.LengthSquared() <= mDetectRange;
}

/// <summary>A spring that throws the runner to a target, once.</summary>
public sealed class GoToTargetTriggerPoint : Component
{
    const string Runner = "GetItemBox";

    public ClipPlayer? springAnim;

    Volume? mTrigger;

    protected override void OnStart() => mTrigger = Object.Get<Volume>();

    protected override void OnOverlapEnter(Volume own, Volume other)
    {
        if (other.Object.Name == Runner) own.Enabled = false;
    }

    /// <summary>Puts the spring back to rest, ready for the next runner.</summary>
    public void Reset()
    {
        mTrigger?.Enabled = true;
        springAnim?.Stop();
    }
}
