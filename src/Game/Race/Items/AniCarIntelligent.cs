namespace FiveLanes.Game;

/// <summary>Traffic.</summary>
public sealed class AniCarIntelligent : AniBase
{
    public bool EatSameKind = true;
    public float ScaleUnit = 0.5f;
    public float MaxScale = 2;
    public bool UseIntelligent;
    public bool UseTrash;
    public int TrashID = 40056;
    public float FlySpeed = 0.5f;
}
