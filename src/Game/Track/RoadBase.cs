namespace FiveLanes.Game;

/// <summary>
/// A road piece: "Road" is what is seen, "Point/StartPoint" asks for the next piece when the player gets there, and
/// "Point/EndPoint" is where that one begins.
/// </summary>
public sealed class RoadBase : BaseBase
{
    /// <summary>Called each time the piece is placed. In a level that is built whole no piece asks for the next one.</summary>
    public void Init()
    {
        if (Object.Find("Point/StartPoint")?.Get<Volume>() is { } start)
            start.Enabled = SectionData.Instance.Get_EditorRoadMode() != EditorRoadMode.All;
    }

    /// <summary>Ground that some pieces have in a tunnel.</summary>
    public void SubWayGroundControl(bool flag) => Object.Find("SubWay/SubWayGround1")?.SetActive(flag);
}
