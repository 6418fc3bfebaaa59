namespace FiveLanes.Game;

/// <summary>How a car drives; speeds in units a second, times in seconds.</summary>
public sealed class CarData
{
    public float MaxSpeed, MinSpeed;

    /// <summary>From standing to top speed.</summary>
    public float TotalAccTime;
    public int MaxEnergy, MinEnergy, ConsumeSecondEnergy;
    public int Hp = 1;
    public float N2OTime;
}
