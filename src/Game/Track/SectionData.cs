namespace FiveLanes.Game;

public enum EditorRoadMode
{
    /// <summary>A few pieces of road at a time.</summary>
    Normal,
    /// <summary>The whole level at once.</summary>
    All,
}
