namespace FiveLanes.Game;

/// <summary>A stage whose background tells whether it is locked, the newest one or finished.</summary>
public sealed class MSUIPassItem : UIPassItem
{
    const string Grounds = "Image/MSPassSelect/{0}_LEVEL";

    UIImage? ItemtBG;

    public Action<SceneObject>? OnMSPassItemClick
    {
        get => OnPassItemClick;
        set => OnPassItemClick = value;
    }

    public override void OnCreate()
    {
        base.OnCreate();
        ItemtBG = GetElement<UIImage>("ItemBG");
    }

    public override void SetPassUI()
    {
        base.SetPassUI();
        ItemtBG?.SetSprit(Grounds, state < 0 ? "LOCK" : passId == DataCenter.Instance.PassData.curUnlockPass ? "CURRENT" : "FINISH");
    }
}
