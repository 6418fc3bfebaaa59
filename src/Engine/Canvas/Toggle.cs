namespace FiveLanes.Engine;

/// <summary>A switch that each click turns on or off.</summary>
public sealed class Toggle : Component, ITakesClick
{
    /// <summary>Seen while it is on.</summary>
    [Template] public Graphic? Mark { get; set; }

    [Template]
    public bool IsOn
    {
        get;
        set
        {
            if (value == field) return;
            field = value;
            Show();
            Changed?.Invoke(value);
        }
    }

    public event Action<bool>? Changed;

    protected internal override void OnCreated() => Show();

    void Show()
    {
        if (Mark != null) Mark.Enabled = IsOn;
    }

    void ITakesClick.OnClick(PointerEvent e) => IsOn = !IsOn;
}
