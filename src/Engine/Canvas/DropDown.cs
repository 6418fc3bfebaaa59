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

    /// <summary>Shows the first one. That is nobody's choice yet, so nobody hears of it.</summary>
    public void SetOptions(params string[] texts)
    {
        options = texts;
        Show(0);
    }

    public void Choose(int value)
    {
        Show(value);
        Changed?.Invoke(value);
    }

    void Show(int value)
    {
        Value = value;
        if (Caption != null) Caption.Text = options[value];
    }

    void ITakesClick.OnClick(PointerEvent e)
    {
        if (options.Length > 0) Choose((Value + 1) % options.Length);
    }
}
