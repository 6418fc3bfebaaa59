namespace FiveLanes.Game;

/// <summary>
/// A scroll view for a long list: switches off what lies outside the window. A background that is wider than the view goes along with
/// a sideways one, from its one end to the other.
/// </summary>
public sealed class BetterScroll : ScrollView
{
    /// <summary>Units by which something must reach into the window to be seen.</summary>
    const float Margin = 1;

    readonly BetterList<SceneObject> mChildren = new();
    int? known;

    public SceneObject? backGround;

    public BetterScroll() => (Horizontal, Movement) = (true, MovementType.Elastic);

    protected override void OnEnabled()
    {
        Scrolled += Cull;
        ChacheChildren();
    }

    protected override void OnDisabled()
    {
        Scrolled -= Cull;
        Velocity = default;
    }

    /// <summary>Notices when the list gets longer or shorter, but no other changes.</summary>
    protected override void LateUpdate()
    {
        if (Content?.Children.Count != known) ChacheChildren();
    }

    /// <summary>Reads the list as it is now. Items that are hidden at this moment stay hidden.</summary>
    public void ChacheChildren()
    {
        for (var i = 0; i < mChildren.size; i++) mChildren[i].SetActive(true);
        mChildren.Clear();
        known = Content?.Children.Count;
        if (Content == null) return;
        foreach (var child in Content.Children)
            if (child.Active) mChildren.Add(child);
        World.Current.Canvases.LayoutNow();
        Cull(Position);
    }

    void Cull(Vector2 position)
    {
        if (Content is not { } content || Window is not { } window) return;
        for (var i = 0; i < mChildren.size; i++) mChildren[i].SetActive(IsSeen(mChildren[i], content.LocalPosition, window, Horizontal, Margin));
        if (backGround?.Get<Rect>() is not { } back || Object.Get<Rect>() is not { } view) return;
        if (position.X is >= 0 and <= 1) backGround.LocalPosition = new((0.5f - position.X) * (back.Area.X - view.Area.X), 0, 0);
        foreach (var part in backGround.Children) part.SetActive(IsSeen(part, backGround.LocalPosition, view, isHorizontal: true, 0));
    }

    /// <param name="parent">The place of the thing's parent in the window.</param>
    static bool IsSeen(SceneObject thing, Vector3 parent, Rect window, bool isHorizontal, float margin)
    {
        if (thing.Get<Rect>() is not { } rect) return true;
        var place = parent + thing.LocalPosition;
        return isHorizontal
            ? place.X + rect.Max.X - margin >= window.Min.X && place.X + rect.Min.X + margin < window.Max.X
            : place.Y + rect.Max.Y - margin >= window.Min.Y && place.Y + rect.Min.Y + margin < window.Max.Y;
    }
}
