namespace FiveLanes.Game;

/// <summary>A living piece of a page.</summary>
public class UIElement : UIBase
{
    /// <summary>Takes the pointer; when not, it goes to what lies below.</summary>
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
