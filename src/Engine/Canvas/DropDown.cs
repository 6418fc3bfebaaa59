namespace FiveLanes.Engine;

/// <summary>One of a few texts; a click takes the next.</summary>
public sealed class DropDown : Component, ITakesClick
{
    string[] options = [];

    /// <summary>Shows the chosen text.</summary>
    [Template] public Label? Caption { get; set; }

    /// <summary>Index of the chosen text.</summary>
    public int Value { get; private set; }

    public event Action<int>? Changed;

    public void SetOptions(params string[] texts)
    {
        options = texts;
        Choose(0);
    }

    public void Choose(int value)
    {
        Value = value;
        if (Caption != null) Caption.Text = options[value];
        Changed?.Invoke(value);
    }

    void ITakesClick.OnClick(PointerEvent e)
    {
        if (options.Length > 0) Choose((Value + 1) % options.Length);
    }
}
