namespace FiveLanes.Game;

/// <summary>Flies along a path when it goes off.</summary>
public abstract class PathTrap : TrapStabObsBase
{
    /// <summary>Its children are the points of the path.</summary>
    public SceneObject? ipath;

    /// <summary>Seconds of the flight.</summary>
    public float time = 2.5f;

    Vector3[] mPath = [];
    float mFlightTime, mTimePass;

    protected override void OnInit()
    {
        base.OnInit();
        mPath = [];
    }

    public override void TriggerDown()
    {
        if (ipath != null) GoPath([.. ipath.Children.Select(point => point.Position)], time);
    }

    /// <summary>Flies from its place along these points.</summary>
    /// <param name="time">Seconds.</param>
    public void GoPath(Vector3[] pathPoints, float time)
    {
        if (pathPoints.Length == 0) return;
        mPath = PathHelper.PathControlPointGenerator([Object.Position, .. pathPoints]);
        (mFlightTime, mTimePass) = (time, 0);
        Object.Rotation = Quaternion.Identity;
    }

    protected override void FixedUpdate()
    {
        if (mPath.Length == 0) return;
        mTimePass += TimeManager.deltaTime;
        var before = Object.Position;
        Object.Position = MathLib.Interp(mPath, Math.Min(mTimePass / mFlightTime, 1));
        OnFly(Object.Position - before);
        if (mTimePass >= mFlightTime) mPath = [];
    }

    protected virtual void OnFly(Vector3 way) { }
}

/// <summary>A firework.</summary>
public sealed class MissileStabObs : PathTrap
{
    protected override ObstacleLogic CreateLogic() => new ML_MissileObs();
}

public sealed class ML_MissileObs : ML_TrapStabObsLogic;
