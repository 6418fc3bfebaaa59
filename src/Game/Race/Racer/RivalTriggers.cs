namespace FiveLanes.Game;

/// <summary>Sits on a volume that only rivals have.</summary>
public abstract class RivalTrigger : Component
{
    public SEHAIPlayer m_aiPlayer { get; set; } = null!;
}

/// <summary>A rival turns see-through while the player's pickup volume is in it.</summary>
public sealed class AIColPlayerTrigger : RivalTrigger
{
    protected override void OnOverlapEnter(Volume own, Volume other) => Fade(other.Object, 0.3f);
    protected override void OnOverlapLeave(Volume own, Volume other) => Fade(other.Object, 1);

    void Fade(SceneObject thing, float alpha)
    {
        if (thing.Layer == RaceLayer.Player && thing.Name == "PropTrigger") m_aiPlayer.SetMeshRendererAlpha(alpha);
    }
}

/// <summary>Cars turn see-through while a rival is in them.</summary>
public sealed class AITrigger : RivalTrigger
{
    protected override void OnOverlapEnter(Volume own, Volume other)
    {
        if (other.Object.Layer == RaceLayer.Scenery) other.Object.Get<AniBase>()?.InTriggerRenderer();
    }

    protected override void OnOverlapLeave(Volume own, Volume other)
    {
        if (other.Object.Layer == RaceLayer.Scenery) other.Object.Get<AniBase>()?.OutTriggerRenderer();
    }
}
