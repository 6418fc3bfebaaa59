namespace FiveLanes.Game;

/// <summary>Every gift pack with a button, for looking at them; nothing in the game leads here.</summary>
public sealed class CMGiftTestPanel : UIBoxBase
{
    public override void OnCreate()
    {
        base.OnCreate();
        if (Object.Find("Item") is not { } sample) return;
        sample.SetActive(false);
        foreach (var (id, gift) in DLGiftData.dataMap)
        {
            // The other form of a pack is never offered by itself.
            if (id == CMGiftPanel.MonthWOSpecial || AddElement<UIButton>(sample, $"Content/{id}") is not { } row) continue;
            row.GetElement<UIText>("Id")?.SetText(id);
            row.GetElement<UIText>("Name")?.SetText(gift.name);
            row.OnBindEventClick(_ => UIManager.Instance.GiftClick(id, null, 0));
            row.Show();
        }
    }
}
