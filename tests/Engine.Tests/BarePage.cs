namespace FiveLanes.Engine.Tests;

/// <summary>An empty page that fills the screen.</summary>
public abstract class BarePage
{
    protected readonly World world = World.New();
    protected readonly SceneObject page;

    protected BarePage()
    {
        page = Page();
        var eye = new SceneObject().Add<Camera>();
        (eye.DrawsPages, eye.Orthographic, eye.OrthographicSize) = (true, true, 360);
        eye.Object.Position = new(0, 0, -100);
    }

    protected static SceneObject Page(int order = 0)
    {
        var made = Put(null, default, default);
        made.Get<Rect>()!.Anchor = [0, 0, 1, 1];
        made.Add<Canvas>().SortingOrder = order;
        return made;
    }

    protected static SceneObject Put(SceneObject? parent, Vector2 pos, Vector2 size)
    {
        var made = new SceneObject("", parent);
        var rect = made.Add<Rect>();
        (rect.Pos, rect.Size) = (pos, size);
        return made;
    }
}
