namespace FiveLanes.Game;

/// <summary>A stage on the runner's map.</summary>
public class UIPassItem : UIButton
{
    UIText? PassNum;
    UIImage? StarBg, Star1, Star2, Star3, LockImg;

    public int passId { get; set; }

    /// <summary>Stars earned, 0 to 3; below 0 it is locked.</summary>
    public int state { get; set; }

    /// <summary>Called with the pressed stage.</summary>
    public Action<SceneObject>? OnPassItemClick { get; set; }

    /// <summary>Place of the effect that marks the chosen stage.</summary>
    public SceneObject? BGEffect_tf { get; private set; }

    public override void OnCreate()
    {
        base.OnCreate();
        PassNum = GetElement<UIText>("PassNum");
        StarBg = GetElement<UIImage>("StarBg");
        Star1 = GetElement<UIImage>("Star1");
        Star2 = GetElement<UIImage>("Star2");
        Star3 = GetElement<UIImage>("Star3");
        LockImg = GetElement<UIImage>("LockImg");
        BGEffect_tf = Object.Find("Bg/BgEffect");
        OnBindEventClick(go =>
        {
            RunnerPages.PlaySound(Audio_UIBTN_NameDef.Button2);
            OnPassItemClick?.Invoke(go);
        });
    }

    public virtual void SetPassUI()
    {
        PassNum?.SetText(passId);
        StarBg?.SetActive(state >= 0);
        Star1?.SetActive(state > 0);
        Star2?.SetActive(state > 1);
        Star3?.SetActive(state > 2);
        LockImg?.SetActive(state < 0);
    }
}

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

/// <summary>Remembers the stage that was chosen on the map.</summary>
public sealed class PassItemManager : SingletonNoMono<PassItemManager>
{
    public int SelectIndex { get; set; } = -1;

    /// <summary>The stage, or -1 when it is locked or chosen already.</summary>
    public int SelectPassItem(int index) =>
        index > DataCenter.Instance.PassData.curUnlockPass || index == SelectIndex ? -1 : SelectIndex = index;
}
