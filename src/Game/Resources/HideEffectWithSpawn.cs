namespace FiveLanes.Game;

/// <summary>Hands its object back to the effect pool some time after it was switched on.</summary>
public sealed class HideEffectWithSpawn : Component, IEndsEffect
{
    public float hideTime = 1;
    public bool isOutParent;
}
