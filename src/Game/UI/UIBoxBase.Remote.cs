namespace FiveLanes.Game;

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

    /// <summary>The game runs where a remote control steers it.</summary>
    protected static bool OnRemoteUIFinger => SystemCaller.Instance.GamePlatform == 1;

    /// <summary>A page that wants the keys says so here; it loses them when it hides.</summary>
    public virtual void InitRemoteMap()
    {
        RemoteFinger?.SetActive(OnRemoteUIFinger);
        OnRemoteRegister();
    }

    public virtual void OnRemoteRegister() => SetRemoteRegister();
    public virtual void OnRemoteUnRegister() => SetRemoteUnRegister();

    /// <summary>The step itself, without what a page adds to it.</summary>
    public void SetRemoteRegister()
    {
        if (OnRemoteUIFinger) EventRemoteManager.Instance.RegisterNotify(this);
    }

    public void SetRemoteUnRegister()
    {
        if (OnRemoteUIFinger) EventRemoteManager.Instance.UnRegisterNotify(this);
    }

    protected void OnSetRemoteFingerState(bool flag)
    {
        if (OnRemoteUIFinger) RemoteFinger?.SetActive(flag);
    }

    protected void OnSetFingerTranform(Vector3 pos) => RemoteFinger?.SetPosition(pos);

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

    /// <summary>Names of the elements by <see cref="RemoteMatrixValue"/>.</summary>
    protected Dictionary<int, string> RemoteMatrixDic =>
        RemoteMatrix.SelectMany((row, v) => row.Select((name, h) => (Key: RemoteMatrixValue(v, h), name))).ToDictionary(cell => cell.Key, cell => cell.name);

    protected static int RemoteMatrixValue(int Vertical, int Horizontal) => Vertical * 100 + Horizontal;

    /// <summary>The column of an element when each row has as many as the step.</summary>
    protected static int RemoteDynamicValue(int value, int step) => value % step;

    /// <summary>Back to the first element of the first row.</summary>
    protected void OnSetFingerHV() => CurRemoteV = CurRemoteH = 0;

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
        OnSetFingerTranform(RemotePosition());

        static int Wrap(int at, int count) => at >= count ? 0 : at < 0 ? Math.Max(0, count - 1) : at;
    }

    // Places of an element for RemotePosition, relative to its parent or to one further above; an element with fewer parents has
    // only its own place.

    protected static Vector3 RemotePosition_Tf(SceneObject tf) => tf.LocalPosition;
    protected static Vector3 RemotePosition_TfParent(SceneObject tf) => PlaceBelow(tf, 1);
    protected static Vector3 RemotePosition_TfParentSec(SceneObject tf) => PlaceBelow(tf, 2);
    protected static Vector3 RemotePosition_TfParentThi(SceneObject tf) => PlaceBelow(tf, 3);
    protected static Vector3 RemotePosition_TfParentFor(SceneObject tf) => PlaceBelow(tf, 4);
    protected static Vector3 RemotePosition_TfParentFif(SceneObject tf) => PlaceBelow(tf, 5);

    /// <summary>The marker's place on the element, if it has one.</summary>
    protected static Vector3 RemotePosition_Point(SceneObject tf) => tf.Find(REMOTEPOINTNAME)?.LocalPosition ?? default;

    protected static Vector3 RemotePoint_Tf(SceneObject tf) => RemotePosition_Tf(tf) + RemotePosition_Point(tf);
    protected static Vector3 RemotePoint_TfParent(SceneObject tf) => RemotePosition_TfParent(tf) + RemotePosition_Point(tf);
    protected static Vector3 RemotePoint_TfParentSec(SceneObject tf) => RemotePosition_TfParentSec(tf) + RemotePosition_Point(tf);
    protected static Vector3 RemotePoint_TfParentThi(SceneObject tf) => RemotePosition_TfParentThi(tf) + RemotePosition_Point(tf);
    protected static Vector3 RemotePoint_TfParentFor(SceneObject tf) => RemotePosition_TfParentFor(tf) + RemotePosition_Point(tf);
    protected static Vector3 RemotePoint_TfParentFif(SceneObject tf) => RemotePosition_TfParentFif(tf) + RemotePosition_Point(tf);

    static Vector3 PlaceBelow(SceneObject tf, int parents)
    {
        var place = tf.LocalPosition;
        for (var above = tf.Parent; parents > 0; above = above.Parent, parents--)
        {
            if (above == null) return tf.LocalPosition;
            place += above.LocalPosition;
        }
        return place;
    }
}
