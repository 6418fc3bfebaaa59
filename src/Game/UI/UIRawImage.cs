namespace FiveLanes.Game;

/// <summary>A picture that code gives: a drawn model, a texture.</summary>
public sealed class UIRawImage : UIElement
{
    public Picture? rawImage { get; private set; }

    public override void OnCreate()
    {
        base.OnCreate();
        rawImage = Object.Get<Picture>();
    }

    public void SetColor(Color color)
    {
        if (rawImage != null) rawImage.Color = color;
    }

    public void SetTexture(Texture? texture)
    {
        if (rawImage != null) rawImage.Texture = texture;
    }

    public void SetActive(bool flag) => Object.SetActive(flag);
    public void ResetSize() { }
}
