namespace FiveLanes.Game;

// Drifts along a path through curves.
public sealed partial class HostCarAI
{
    /// <summary>Part of the remaining turn that the body makes in a second.</summary>
    const float BodyTurn = 6;

    /// <summary>Points under the body, and how the ground lies below each.</summary>
    static readonly string[] PickNodes = [XCMCarBase.CFG.FRONT_POINT, XCMCarBase.CFG.BACK_POINT, XCMCarBase.CFG.LEFT_POINT, XCMCarBase.CFG.RIGHT_POINT];
    readonly SceneObject?[] mPickNodes = new SceneObject?[PickNodes.Length];
    readonly Vector3[] mPickNormals = new Vector3[PickNodes.Length];

    static readonly float DriftDot = MathF.Cos(float.DegreesToRadians(RoadDefine.DRIFT_DECIDE_ANGLE));

    /// <summary>The car's point on the middle of the path.</summary>
    public Vector3 pPathingPosition { get; private set; }
    public bool pIsDrift { get; private set; }

    void ResetPath()
    {
        for (var i = 0; i < PickNodes.Length; i++) (mPickNodes[i], mPickNormals[i]) = (pAttachCar.FindNode(PickNodes[i]), Vector3.UnitY);
        pIsDrift = false;
    }

    protected override void ProcessPathing(float deltaTime)
    {
        mPathingTime += deltaTime;
        while (mPathingIndex < mPathList.Count && mPathList[mPathingIndex].pTime <= mPathingTime) mPathingIndex++;
        if (mPathingIndex < mPathList.Count)
        {
            var (from, to) = (mPathList[mPathingIndex - 1], mPathList[mPathingIndex]);
            var share = (mPathingTime - from.pTime) / (to.pTime - from.pTime);
            pPathingPosition = Vector3.Lerp(from.Pos, to.Pos, share);
            mCurrentRot = Quaternion.Lerp(from.Rot, to.Rot, share);
            TurnBody(deltaTime);
        }
        else
        {
            pIsPathing = false;
            (pPathingPosition, mCurrentRot) = (mPathList[^1].Pos, Quaternion.Identity);
            if (pAttachCar.pCarRoot is { } root) root.LocalRotation = Quaternion.Identity;
            Process_ExitDrift();
        }
        Move(pPathingPosition + Vector3.Transform(BesidePath, mCurrentRot), deltaTime);
    }

    /// <summary>The lane's distance from the path. Where the path itself swings to the side, the car still stays on the road.</summary>
    Vector3 BesidePath
    {
        get
        {
            var path = pPathingPosition.X;
            var x = Math.Clamp(path + mMovingVector.X, Math.Min(path, -RoadChecker.LastLane), Math.Max(path, RoadChecker.LastLane));
            return mMovingVector with { X = x - path };
        }
    }

    /// <summary>Turns the body into the curve and along the ground. When it is far from the car's own direction, the car drifts.</summary>
    void TurnBody(float deltaTime)
    {
        if (pAttachCar.pCarRoot is not { } root) return;
        var up = Vector3.Zero;
        for (var i = 0; i < mPickNodes.Length; i++)
        {
            if (mPickNodes[i] is { } node && Look(node.Position, -Vector3.UnitY, LayerDefine.LAYER_GROUND_INDEX) is { } ground) mPickNormals[i] = ground.Normal;
            up += mPickNormals[i];
        }
        var ahead = Vector3.Zero;
        for (var i = mPathingIndex; i < mPathingIndex + RoadDefine.DRIFT_SAMPLE_COUNT; i++) ahead += i < mPathList.Count ? mPathList[i].Fwd : Vector3.UnitZ;
        var body = Turn.OnSlope(Vector3.Transform(ahead, Quaternion.Inverse(root.Rotation)), Vector3.Normalize(Vector3.Transform(up, Quaternion.Inverse(Car.Rotation))));
        root.LocalRotation = Quaternion.Lerp(root.LocalRotation, body, BodyTurn * deltaTime);
        if (Vector3.Dot(Car.Forward, root.Forward) < DriftDot) Process_EnterDrift();
        else Process_ExitDrift();
    }

    public void Process_EnterDrift()
    {
        if (pIsDrift) return;
        pIsDrift = true;
        NotifyCarStateEnter(ECarState.Drift);
    }

    public void Process_ExitDrift()
    {
        if (!pIsDrift) return;
        pIsDrift = false;
        NotifyCarStateExit(ECarState.Drift);
    }
}
