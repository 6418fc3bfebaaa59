namespace FiveLanes.Game;

/// <summary>An entry of the runner game's activity pages, pressed anywhere.</summary>
public sealed class DLActivityItem : UIElement
{
    UIImage? BG, Content;
    UIText? NeedTxt;

    public int id { get; private set; }
    public Action<int>? OnItemClickGoods { get; set; }

    public override void OnCreate()
    {
        base.OnCreate();
        BG = GetElement<UIImage>("BG");
        Content = GetElement<UIImage>("Content");
        NeedTxt = FindElement<UIText>("NeedTxt");
        GetCover("CostBtnSpace", () => OnItemClickGoods?.Invoke(id));
    }

    public void SetUI(int id, string ground, string content)
    {
        this.id = id;
        BG?.SetSprit(ImagePathDef.DLACTIVITYPANELPATH, ground);
        Content?.SetSprit(ImagePathDef.DLACTIVITYPANELPATH, content);
        Show();
    }

    /// <param name="eggs">Its price.</param>
    /// <param name="isTaken">It exists only once, and the player has it.</param>
    public void SetPrice(int eggs, bool isTaken)
    {
        NeedTxt?.SetText(eggs);
        Object.Find("costHadGet")?.SetActive(isTaken);
        Object.Find("CostBtn")?.SetActive(!isTaken);
    }
}
