namespace FiveLanes.Game;

/// <summary>Hears the keys of a remote control when they go down and up.</summary>
public interface IEventRemote
{
    void OnLeftArrow();
    void OnRightArrow();
    void OnUpArrow();
    void OnDownArrow();
    void OnBackArrow();
    void OnSureArrow();

    /// <param name="flag">False: another page lies above now.</param>
    void OnRemotePoint(bool flag);
    void OnLeftArrowUp();
    void OnRightArrowUp();
    void OnUpArrowUp();
    void OnDownArrowUp();
}

// A remote control steers pages where the game is sold for television sets. Each key has a hook for the pages.
public abstract partial class UIBoxBase : IEventRemote
{
    public virtual void OnLeftArrow() => OnUpdateLeftArrow();
    public virtual void OnRightArrow() => OnUpdateRightArrow();
    public virtual void OnUpArrow() => OnUpdateUpArrow();
    public virtual void OnDownArrow() => OnUpdateDownArrow();
    public virtual void OnBackArrow() => OnUpdateBackArrow();
    public virtual void OnSureArrow() => OnUpdateSureArrow();
    public virtual void OnRemotePoint(bool flag) { }
    public virtual void OnLeftArrowUp() => OnUpdateLeftArrowUp();
    public virtual void OnRightArrowUp() => OnUpdateRightArrowUp();
    public virtual void OnUpArrowUp() => OnUpdateUpArrowUp();
    public virtual void OnDownArrowUp() => OnUpdateDownArrowUp();

    public virtual void OnUpdateLeftArrow() { }
    public virtual void OnUpdateRightArrow() { }
    public virtual void OnUpdateUpArrow() { }
    public virtual void OnUpdateDownArrow() { }
    public virtual void OnUpdateBackArrow() { }
    public virtual void OnUpdateSureArrow() { }
    public virtual void OnUpdateLeftArrowUp() { }
    public virtual void OnUpdateRightArrowUp() { }
    public virtual void OnUpdateUpArrowUp() { }
    public virtual void OnUpdateDownArrowUp() { }

    /// <summary>A page that wants the keys says so here; it loses them when it hides.</summary>
    public virtual void InitRemoteMap() => OnRemoteRegister();
    public virtual void OnRemoteRegister() { }
    public virtual void OnRemoteUnRegister() { }

    /// <summary>Where the marker of the chosen element stands.</summary>
    public virtual Vector3 RemotePosition() => Vector3.Zero;
}
