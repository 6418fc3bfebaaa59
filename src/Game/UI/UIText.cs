namespace FiveLanes.Game;

public sealed class UIText : UIElement
{
    Label? board;

    public override void OnCreate()
    {
        base.OnCreate();
        board = Object.Get<Label>();
    }

    public void SetText(string text)
    {
        if (board != null) board.Text = text;
    }

    /// <summary>Makes no new text for the same number: some pages call it in every tick.</summary>
    public void SetText(int number)
    {
        Span<char> digits = stackalloc char[11];
        number.TryFormat(digits, out var length);
        if (board != null && !digits[..length].SequenceEqual(board.Text)) board.Text = digits[..length].ToString();
    }

    public void SetTextWithActive(int number)
    {
        SetText(number);
        SetActive(true);
    }

    public void SetActive(bool flag) => Object.SetActive(flag);
    public string GetText() => board?.Text ?? "";

    public void SetColor(Color color)
    {
        if (board != null) board.Color = color;
    }
}
