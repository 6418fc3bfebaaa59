namespace FiveLanes.Game;

/// <summary>Is told when a key of the remote control goes down or up.</summary>
public interface IEventRemote
{
    void OnLeftArrow();
    void OnRightArrow();
    void OnUpArrow();
    void OnDownArrow();
    void OnBackArrow();
    void OnSureArrow();

    /// <param name="flag">False: another page now lies above this one.</param>
    void OnRemotePoint(bool flag);
    void OnLeftArrowUp();
    void OnRightArrowUp();
    void OnUpArrowUp();
    void OnDownArrowUp();
}

// A remote control steers pages where the game is sold for television sets. Each key has a hook for the pages. What can be
// chosen may stand in rows, over which the arrow keys move a marker.
public abstract partial class UIBoxBase : IEventRemote
{
    /// <summary>A child of an element that tells the marker's place.</summary>
    const string REMOTEPOINTNAME = "RemotePoint";

    /// <summary>Names of the elements, row by row.</summary>
    protected readonly List<List<string>> RemoteMatrix = [];

    /// <summary>The marker, if the page has one.</summary>
    protected UIImage? RemoteFinger;

    /// <summary>Column and row of the chosen element.</summary>
    protected int CurRemoteH, CurRemoteV;

    public virtual void OnLeftArrow() => OnUpdateLeftArrow();
    public virtual void OnRightArrow() => OnUpdateRightArrow();
    public virtual void OnUpArrow() => OnUpdateUpArrow();
    public virtual void OnDownArrow() => OnUpdateDownArrow();
    public virtual void OnBackArrow() => OnUpdateBackArrow();
    public virtual void OnSureArrow() => OnUpdateSureArrow();
    public virtual void OnRemotePoint(bool flag) => OnSetRemoteFingerState(flag);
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

    static bool OnRemoteUIFinger => SystemCaller.Instance.GamePlatform == 1;

    /// <summary>A page that wants the keys says so here; it loses them when it hides.</summary>
    public virtual void InitRemoteMap()
    {
        RemoteFinger?.SetActive(OnRemoteUIFinger);
        OnRemoteRegister();
    }

    public virtual void OnRemoteRegister()
    {
        if (OnRemoteUIFinger) EventRemoteManager.Instance.RegisterNotify(this);
    }

    public virtual void OnRemoteUnRegister()
    {
        if (OnRemoteUIFinger) EventRemoteManager.Instance.UnRegisterNotify(this);
    }

    protected void OnSetRemoteFingerState(bool flag)
    {
        if (OnRemoteUIFinger) RemoteFinger?.SetActive(flag);
    }

    /// <summary>The marker's place for the chosen element.</summary>
    public virtual Vector3 RemotePosition() => Vector3.Zero;

    // Rows

    protected void OnCreateRemoteNewVMap(int count)
    {
        RemoteMatrix.Clear();
        for (var i = 0; i < count; i++) RemoteMatrix.Add([]);
    }

    /// <summary>Adds an element at the end of a row. A hidden one is left out, unless the flag is set.</summary>
    protected void AddRemoteMatrixUIElement(int Vertical, SceneObject go, bool flag = false)
    {
        if (Vertical < RemoteMatrix.Count && (flag || go.Active)) RemoteMatrix[Vertical].Add(go.Name);
    }

    protected void ClearRemoteMatrixUIElement(int Vertical)
    {
        if (Vertical < RemoteMatrix.Count) RemoteMatrix[Vertical].Clear();
    }

    protected void OnLeftArrowMatrixControl() => RemoteMatrixControl(0, -1);
    protected void OnRightArrowMatrixControl() => RemoteMatrixControl(0, 1);
    protected void OnUpArrowMatrixControl() => RemoteMatrixControl(1, 0);
    protected void OnDownArrowMatrixControl() => RemoteMatrixControl(-1, 0);

    /// <summary>Moves the marker. Beyond an end it goes on at the other one; empty rows are skipped.</summary>
    void RemoteMatrixControl(int addVertical, int addHorizontal)
    {
        if (RemoteMatrix.Count == 0) return;
        var row = Wrap(CurRemoteV + addVertical, RemoteMatrix.Count);
        if (RemoteMatrix[row].Count > 0) CurRemoteV = row;
        CurRemoteH = Wrap(CurRemoteH + addHorizontal, RemoteMatrix[CurRemoteV].Count);
        RemoteFinger?.SetPosition(RemotePosition());

        static int Wrap(int at, int count) => at >= count ? 0 : at < 0 ? Math.Max(0, count - 1) : at;
    }

    /// <summary>An element's place relative to the parent this many levels above, for <see cref="RemotePosition"/>.</summary>
    protected static Vector3 RemotePoint(SceneObject tf, int parents = 0)
    {
        var place = tf.LocalPosition + (tf.Find(REMOTEPOINTNAME)?.LocalPosition ?? default);
        for (var at = tf.Parent; parents > 0 && at != null; at = at.Parent, parents--) place += at.LocalPosition;
        return place;
    }
}
