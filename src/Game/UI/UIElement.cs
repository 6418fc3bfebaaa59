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

    public virtual void SetPosition(Vector3 pos)
    {
        if (rectTransform != null) rectTransform.Pos = new(pos.X, pos.Y);
    }
}
