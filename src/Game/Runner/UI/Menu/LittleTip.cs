namespace FiveLanes.Game;

/// <summary>A badge with a number; 0 hides it.</summary>
public sealed class LittleTip : UIElement
{
    UIText? Count;
    UIImage? CountBg;

    public override void OnCreate()
    {
        base.OnCreate();
        Count = GetElement<UIText>("Img/Count");
        CountBg = GetElement<UIImage>("Img");
    }

    public void SetUI(int count)
    {
        Count?.SetText(count);
        CountBg?.SetActive(count != 0);
    }
}
