namespace FiveLanes.Game;

public enum EToyType { ADType, AwardType }

/// <summary>Announces free toys.</summary>
public sealed class CMFreeToyPanel : UIBoxBase
{
    /// <summary>The toy to show; the caller shows the page.</summary>
    public void SetItem(int id, EToyType type, bool isNewDay) { }
}
