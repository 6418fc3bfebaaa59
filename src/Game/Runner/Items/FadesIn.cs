namespace FiveLanes.Game;

/// <summary>Comes out of the haze. For what spans the road: it is placed where the haze doesn't hide anything so large yet.</summary>
public sealed class FadesIn : Component
{
    const float FadeTime = 0.8f;

    float shown = 1;

    /// <summary>It has just been placed. When its road was only put aside, it's there at once.</summary>
    public void Begin() => Show(0);

    protected override void Update()
    {
        if (shown < 1) Show(Math.Min(1, shown + TimeManager.deltaTime / FadeTime));
    }

    void Show(float share)
    {
        shown = share;
        foreach (var view in Object.GetAllBelow<MeshView>()) view.Alpha = share;
    }
}
