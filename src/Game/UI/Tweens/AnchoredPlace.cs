namespace FiveLanes.Game;

/// <summary>Place of a page's element, counted from its anchor, with its own depth.</summary>
public static class AnchoredPlace
{
    public static Vector3 AnchoredPosition(this SceneObject element) =>
        element.Get<Rect>() is { } rect ? new(rect.Pos, element.LocalPosition.Z) : default;

    public static void SetAnchoredPosition(this SceneObject element, Vector3 place)
    {
        if (element.Get<Rect>() is not { } rect) return;
        rect.Pos = new(place.X, place.Y);
        element.LocalPosition = element.LocalPosition with { Z = place.Z };
    }
}
