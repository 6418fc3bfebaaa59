namespace FiveLanes.Game;

/// <summary>A number for how weak the device is, kept in the settings.</summary>
public sealed class QualityHelper : SystemBase
{
    public static QualityHelper Instance => World.Current.Single<QualityHelper>();

    public int pCurrentQuality { get; private set; }
}
