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
        OnBindEventClick(OnPassClick);
    }

    public void OnPassClick(SceneObject go)
    {
        RunnerPages.PlaySound(AudioNameDef.Button);
        OnPassItemClick?.Invoke(go);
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
