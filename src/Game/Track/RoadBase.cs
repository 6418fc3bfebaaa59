namespace FiveLanes.Game;

/// <summary>Pieces whose light was baked together. Templates may say so; the light of all pieces is worked out while one drives.</summary>
public enum LightMapID
{
    Road1_0 = 0, Road1_1 = 3, Road1_2 = 6, Road2_0 = 9, Road2_1 = 12, Road2_2 = 15, RoadB_0 = 18, RoadMain = 19, RoadW_0 = 27, RoadBefore = 30,
    RoadNormal = 100,
}

/// <summary>
/// A road piece: "Road" is what is seen, "Point/StartPoint" asks for the next piece when the player gets there, and
/// "Point/EndPoint" is where that one begins.
/// </summary>
public sealed class RoadBase : BaseBase
{
    public LightMapID LightID = LightMapID.RoadNormal;

    /// <summary>Called each time the piece is placed. In a level that is built whole no piece asks for the next one.</summary>
    public void Init()
    {
        if (Object.Find("Point/StartPoint")?.Get<Volume>() is { } start)
            start.Enabled = SectionData.Instance.Get_EditorRoadMode() != EditorRoadMode.All;
    }

    /// <summary>Ground that some pieces have in a tunnel.</summary>
    public void SubWayGroundControl(bool flag) => Object.Find("SubWay/SubWayGround1")?.SetActive(flag);
}
