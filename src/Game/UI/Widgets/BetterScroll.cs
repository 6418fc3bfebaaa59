namespace FiveLanes.Game;

/// <summary>A sideways scroll view whose background goes along more slowly: from its one end to the other while the list does the same.</summary>
public sealed class BetterScroll : ScrollView
{
    /// <summary>Wider than the view.</summary>
    public SceneObject? backGround;

    public BetterScroll() => (Horizontal, Movement) = (true, MovementType.Elastic);

    protected override void OnEnabled()
    {
        Scrolled += MoveBackground;
        MoveBackground(Position);
    }

    protected override void OnDisabled()
    {
        Scrolled -= MoveBackground;
        Velocity = default;
    }

    void MoveBackground(Vector2 position)
    {
        if (position.X is < 0 or > 1 || backGround?.Get<Rect>() is not { } back || Object.Get<Rect>() is not { } view) return;
        backGround.LocalPosition = new((0.5f - position.X) * (back.Area.X - view.Area.X), 0, 0);
    }
}
