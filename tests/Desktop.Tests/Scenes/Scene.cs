using System.Reflection;
using FiveLanes.Game;

namespace FiveLanes.Desktop.Tests;

/// <summary>Something to look at by hand and to run as a test. A new one needs nothing but its class.</summary>
public abstract class Scene
{
    // Templates name the game's components, so it must be there before the first is read.
    protected Scene() => Assembly.Load("FiveLanes.Game");

    public static IReadOnlyDictionary<string, Func<Scene>> All { get; } = typeof(Scene).Assembly.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(Scene)))
        .ToDictionary(type => type.Name, type => new Func<Scene>(() => (Scene)Activator.CreateInstance(type)!));

    public abstract void Build();

    protected static SceneObject Put(string path, Vector3 place, SceneObject? parent = null)
    {
        var copy = (World.Current.Assets.Template(path) ?? throw new FileNotFoundException(path)).Copy(parent);
        copy.LocalPosition = place;
        return copy;
    }

    protected static SceneObject Element(SceneObject parent, Vector2 pos, Vector2 size)
    {
        var made = new SceneObject("", parent);
        (made.Add<Rect>().Pos, made.Get<Rect>()!.Size) = (pos, size);
        return made;
    }

    protected static Picture Draw(SceneObject thing, string path, Color color)
    {
        var picture = thing.Add<Picture>();
        (picture.Path, picture.Color) = (path, color);
        return picture;
    }

    protected static Label Write(SceneObject thing, string text, float size)
    {
        var label = thing.Add<Label>();
        (label.Text, label.Size) = (text, size);
        return label;
    }

    /// <summary>A model in a picture on a page.</summary>
    protected static Camera ShowModel(string path, SceneObject at)
    {
        var drawn = RenderTextureManager.Instance.CreateRenderTexObjectForUI((int)at.Get<Rect>()!.Size.X, (int)at.Get<Rect>()!.Size.Y);
        var model = Put(path, new(0, -1.2f, 6), drawn.pCamera!.Object);
        model.SetActive(true);
        model.LocalEuler = new(0, 180, 0);
        LayerHelper.SetLayer(model, RenderTexObj.ShowcaseLayer);
        at.Add<Picture>().Texture = drawn.pRenderTexture;
        return drawn.pCamera;
    }
}
