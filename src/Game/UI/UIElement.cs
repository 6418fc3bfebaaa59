namespace FiveLanes.Game;

/// <summary>A part of a page that code works with.</summary>
public class UIElement : UIBase
{
    /// <summary>Whether it takes the pointer. If not, the pointer reaches what lies below.</summary>
    public bool Penetration
    {
        get => Object.GetOrAdd<Fader>().TakesPointer;
        set => Object.GetOrAdd<Fader>().TakesPointer = value;
    }

    public void Enable() => Penetration = true;
    public void Disable() => Penetration = false;

    /// <summary>A button that lies unseen over the element: a press shrinks all of it.</summary>
    protected UIButton? GetCover(string childNode, Action onClick)
    {
        var button = GetButton(childNode, onClick);
        button?.Cover(Object);
        return button;
    }

    public virtual void SetPosition(Vector3 pos)
    {
        if (rectTransform != null) rectTransform.Pos = new(pos.X, pos.Y);
    }
}
