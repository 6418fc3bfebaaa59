namespace FiveLanes.Game;

/// <summary>Obeys the keys: W and S make it faster and slower, A and D send it sideways.</summary>
public sealed class LocalHero : LocalHeroAI, IInputControl
{
    static readonly (Key Key, EInputKey Input)[] Keys =
        [(Key.A, EInputKey.Left), (Key.D, EInputKey.Right), (Key.W, EInputKey.Forward), (Key.S, EInputKey.Back)];

    public void Init()
    {
        if (LocalPathManager.Instance.pLocalPaht?.FristStartPoint is { } start) (Object.Position, Object.Rotation) = (start.Position, start.Rotation);
        InputManager.Instance.RegisterNotify(this);
    }

    protected override void OnDestroyed() => InputManager.Instance.UnregisterNotify(this);

    public void OnUpdate(float deltaTime)
    {
        ReportKey();
        EachUpdate(deltaTime);
    }

    /// <summary>Reports one change a frame.</summary>
    void ReportKey()
    {
        var keys = World.Current.Keys;
        foreach (var (key, input) in Keys)
            if (keys.IsReleased(key)) { InputManager.Instance.OnKeyUp(input); return; }
            else if (keys.IsPressed(key)) { InputManager.Instance.OnKeyDown(input); return; }
    }

    public void OnKeyDown(EInputKey key)
    {
        switch (key)
        {
            case EInputKey.Left: ChangeLeft(); break;
            case EInputKey.Right: ChangeRight(); break;
            case EInputKey.Forward: ChangeForward(); break;
            case EInputKey.Back: ChangeBack(); break;
        }
    }

    public void OnKeyPress(EInputKey key) { }
    public void OnKeyUp(EInputKey key) { }
}
