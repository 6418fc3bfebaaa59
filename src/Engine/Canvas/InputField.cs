namespace FiveLanes.Engine;

/// <summary>A line of text that the player types after a click on it. It begins with what its label shows.</summary>
public sealed class InputField : Component, ITakesClick
{
    const float Blink = 0.5f; // seconds

    string? value;

    /// <summary>Shows what was typed.</summary>
    [Template] public Label? Text { get; set; }
    [Template] public int MaxLength { get; set; }

    public event Action<string>? Changed;

    public string Value
    {
        get => value ??= Text?.Text ?? "";
        set
        {
            if (value == Value) return;
            this.value = value;
            Show();
            Changed?.Invoke(value);
        }
    }

    bool Typing => Object.World.Canvases.Typing == this;

    void ITakesClick.OnClick(PointerEvent e)
    {
        _ = Value;
        Object.World.Canvases.Typing = this;
    }

    protected internal override void Update()
    {
        if (!Typing) return;
        var keys = Object.World.Keys;
        var text = Value;
        if (keys.IsPressed(Key.Backspace) && text.Length > 0) text = text[..^1];
        foreach (var letter in keys.Typed)
            if (!char.IsControl(letter) && (MaxLength == 0 || text.Length < MaxLength)) text += letter;
        Value = text;
        if (keys.IsPressed(Key.Enter)) Object.World.Canvases.Typing = null;
        Show();
    }

    internal void Show()
    {
        var caret = Typing && Object.World.Clock.RealNow % (2 * Blink) < Blink;
        if (Text != null) Text.Text = caret ? Value + "|" : Value;
    }
}
