namespace FiveLanes.Game;

/// <summary>
/// A road piece: "Road" is what is seen, "Point/StartPoint" asks for the next piece when the player gets there, and
/// "Point/EndPoint" is where that one begins.
/// </summary>
public sealed class RoadBase : BaseBase
{
    /// <summary>Called each time the piece is placed.</summary>
    public void Init(int style) { }
}
