namespace FiveLanes.Game;

public class UIImage : UIElement
{
    /// <summary>The picture on the own object.</summary>
    public Picture? image { get; private set; }

    public override void OnCreate()
    {
        base.OnCreate();
        image = Object.Get<Picture>();
    }

    public virtual void SetColor(Color color)
    {
        if (image != null) image.Color = color;
    }

    public virtual void SetSprit(Texture? sprite)
    {
        if (image != null) image.Texture = sprite;
    }

    /// <param name="path">One of <see cref="ImagePathDef"/>, into which the picture's name is put.</param>
    public void SetSprit(string path, object name) => SetSprit(Load(string.Format(path, name)));

    /// <summary>A picture for pages. When there is none, that is reported, and its place stays empty.</summary>
    public static Texture? Load(string path)
    {
        var picture = ObjectLoader.GetSpriteBySpriteHolder(path);
        if (picture == null && path != "") Log.Error($"there is no picture \"{path}\"");
        return picture;
    }

    /// <summary>Switches the object; the shown flag stays.</summary>
    public virtual void SetActive(bool flag) => Object.SetActive(flag);

    /// <summary>Shows the picture at a path.</summary>
    public virtual void SetSpritWithActive(string path)
    {
        SetSprit(Load(path));
        SetActive(true);
    }

    public void SetSpritWithActive(string path, object name) => SetSpritWithActive(string.Format(path, name));

    public virtual void ResetSize() { }
}
