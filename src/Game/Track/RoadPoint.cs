namespace FiveLanes.Game;

/// <summary>Start or end of a road piece. At the start the player asks for the next piece, once.</summary>
public sealed class RoadPoint : Component
{
    protected override void OnOverlapEnter(Volume own, Volume other)
    {
        if (other.Object.Layer != RaceLayer.Player || Object.Name != "StartPoint") return;
        if (SceneSectionManager.Instance is not { UseMode: SceneSectionManager.ByMarkers } track) return;
        own.Enabled = false;
        track.CreateLogic_ScenePoint();
    }
}
