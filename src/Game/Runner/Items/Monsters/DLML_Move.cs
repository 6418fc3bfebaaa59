namespace FiveLanes.Game;

/// <summary>A monster flees, always on the ground.</summary>
public abstract class DLML_Move : DLMonsterLogic
{
    const float ProbeHeight = 5, HeightOnRoad = 0.45f, FallSpeed = 10;

    /// <summary>Below this height it has fallen off the road.</summary>
    const float Lowest = -3;

    protected override void UpdateAction(float deltaTime, float dis, Vector3 disVec)
    {
        base.UpdateAction(deltaTime, dis, disVec);
        if (Clips?.Playing != AnimationCfg.Run) return;
        var place = Thing.Position;
        if (Owner.pIsActive)
        {
            place.Y = Owner.GroundBelow(place + ProbeHeight * Vector3.UnitY)?.Y + HeightOnRoad ?? place.Y - FallSpeed * deltaTime;
            place.Z += Owner.mRunSpeed * deltaTime;
            Thing.Position = place;
        }
        if (place.Y < Lowest) Owner.Recycle(true);
    }
}

public sealed class DLML_RunAway : DLML_Move;

/// <summary>Turns round for one attack on its flight.</summary>
public sealed class DLML_DropObstacle : DLML_Move
{
    bool mHasAttacked;

    protected override void UpdateAction(float deltaTime, float dis, Vector3 disVec)
    {
        base.UpdateAction(deltaTime, dis, disVec);
        if (mHasAttacked || mCurrentState != EMonsterState.Run || mTimePass < Owner.mDropItemInterval) return;
        mHasAttacked = true;
        StartRun(AnimationCfg.Attack);
    }
}
