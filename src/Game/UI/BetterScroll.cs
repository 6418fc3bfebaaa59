namespace FiveLanes.Game;

/// <summary>
/// Beside a scroll view with a long list: switches off what lies outside the window. A background that is wider than the window goes
/// along with a sideways one, from its one end to the other.
/// </summary>
public sealed class BetterScroll : Component
{
    readonly List<SceneObject> mChildren = [];
    ScrollView view = null!;
    int? known;

    public SceneObject? backGround;

    protected override void OnCreated() => view = Object.Get<ScrollView>()!;

    protected override void OnEnabled()
    {
        view.Scrolled += Follow;
        ChacheChildren();
    }

    protected override void OnDisabled() => view.Scrolled -= Follow;

    /// <summary>A longer or shorter list is noticed, another change isn't.</summary>
    protected override void LateUpdate()
    {
        if (view.Content?.Children.Count != known) ChacheChildren();
    }

    /// <summary>Takes the list as it is now. What is hidden by then stays so.</summary>
    public void ChacheChildren()
    {
        foreach (var child in mChildren) child.SetActive(true);
        mChildren.Clear();
        known = view.Content?.Children.Count;
        if (view.Content == null) return;
        mChildren.AddRange(view.Content.Children.Where(child => child.Active));
        World.Current.Canvases.LayoutNow();
        Follow(view.Position);
    }

    void Follow(Vector2 position)
    {
        if (view.Content is not { } content || content.Parent?.Get<Rect>() is not { } window) return;
        foreach (var child in mChildren) child.SetActive(child.Get<Rect>() is not { } rect || IsSeen(rect, content.LocalPosition, window));
        if (backGround?.Get<Rect>() is not { } back || position.X is < 0 or > 1) return;
        backGround.LocalPosition = new((0.5f - position.X) * (back.Area.X - window.Area.X), 0, 0);
    }

    bool IsSeen(Rect item, Vector3 content, Rect window)
    {
        var place = content + item.Object.LocalPosition;
        return view.Horizontal
            ? place.X + item.Max.X > window.Min.X && place.X + item.Min.X < window.Max.X
            : place.Y + item.Max.Y > window.Min.Y && place.Y + item.Min.Y < window.Max.Y;
    }
}
