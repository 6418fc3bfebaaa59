namespace FiveLanes.Game;

/// <summary>The traffic of a runner's stage: waves of cars, and now and then a sprint with more of them. Times in seconds.</summary>
public sealed record OBCarParam
{
    public int mOrgCarCount, mSprintCarCount; // cars in a wave
    public float mOrgCarDelta, mSprintCarDelta; // from one wave to the next
    public float mSprintCarTime;
    public float mCarForwordDistance; // where they appear, ahead of the player
    public int mCarSpace;
    public int mCarScoreAddition;
}
