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

    public void SetText(int number) => SetText(number.ToString());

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
