namespace FiveLanes.Game;

// Operations for other classes.
public abstract partial class SEHCharacter
{
    bool isLocked;

    /// <summary>Place where the player entered a section beside the road, and the length of all such sections so far.</summary>
    public float pInSpaceDis { get; set; }
    public float pChangeDistanceOffset { get; set; }

    /// <summary>Whole units from the start, sections beside the road included.</summary>
    public int GetRoleDis() => (int)(Object.Position.Z + pChangeDistanceOffset);

    public float GetCurRoadPosX() => Lanes[pCurRoadPosID];

    /// <summary>Middle of a lane; for numbers outside 0 to 4, of the outer lane.</summary>
    public static float SetReturnRoadPosX(int _id) => Lanes[Math.Clamp(_id, 0, Lanes.Length - 1)];

    /// <param name="speed">Units in a step.</param>
    public void SetPlayerCurSpeed(float speed) => m_curVelocity.Z = speed;

    /// <summary>
    /// Forces the distance of each step until <see cref="ResetRelativeSpeed"/>. Rivals call both to keep near the player: on them it
    /// doesn't last.
    /// </summary>
    public void SetRelativeSpeed(float _speed) => (m_bIsRelativeSpeed, m_fRelativeSpeed) = (true, _speed);
    public void ResetRelativeSpeed() => m_bIsRelativeSpeed = false;

    /// <summary>Turns units a second into units a step.</summary>
    public static float GetCalculate(float _value) => _value * StepTime;

    /// <summary>How much faster than usual things fly to this racer; the same for all.</summary>
    public float GetSpeedCoefficient() => 1;

    public bool IsPlayerDie() => m_behaviorStatus == ESEHCharacterMotion.Die;

    /// <summary>Refuses lane changes, jumps and rolls until <see cref="Revive"/>.</summary>
    public void IsReturnClick(bool _b) => isLocked = _b;

    public void ActiveShadowObj(bool _b)
    {
        foreach (var shadow in Object.GetAllBelow<SEHShadow>(inactive: true)) shadow.Object.SetActive(_b);
    }

    /// <summary>Upright again, in the middle of its lane.</summary>
    public virtual void Revive()
    {
        m_characterCollider?.AllTriggerActive(true);
        if (pModelObj != null) (pModelObj.LocalPosition, pModelObj.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
        isLocked = false;
        // Along the racer's own axis: after a bend the road has another direction.
        Object.Position += (GetCurRoadPosX() - across.Place) * Object.Right;
        across = new(pCurRoadPosID);
    }
}

public sealed partial class SEHPlayer
{
    /// <summary>The middle of the road beside the racer.</summary>
    public Vector3 GetPlayerCentrePos() => Object.Position - Vector3.Transform(new(GetCurRoadPosX(), 0, 0), Object.Rotation);
}
