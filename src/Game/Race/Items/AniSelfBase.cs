namespace FiveLanes.Game;

/// <summary>Pickups spin, bob, grow and fly to the racer.</summary>
public sealed class AniSelfBase : AniBase
{
    public bool beSuck;
    public int SuckDistance = 5;
    public int SuckStrength = 10;
    public Vector3 SuckXYZ;

    public bool beRotate;
    /// <summary>Degrees per frame.</summary>
    public float SelfRotation = 10;
    /// <summary>The whole model spins, not only its volumes.</summary>
    public bool UseGravity;

    public bool UseDoubleSize;
    public float MaxScale = 1.5f;
    public float ScaleStrength = 15;

    public bool UseEnForceCoin;

    public bool UseFloat;
    public float FloatHeight = 2;
    public float FloatStrength = 2;
}
