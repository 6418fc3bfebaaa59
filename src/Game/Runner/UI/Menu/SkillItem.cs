namespace FiveLanes.Game;

/// <summary>A skill of a role or a pet. It tells about itself while it is held.</summary>
public abstract class SkillItem : UIButton
{
    SceneObject? Lock, SkillDec;
    UIText? SkillDecTex;

    public override void OnCreate()
    {
        base.OnCreate();
        Lock = Object.Find("Lock");
        SkillDec = Object.Find("SkillDec");
        SkillDecTex = GetElement<UIText>("SkillDec/Text");
        SkillDec?.SetActive(false);
    }

    public void SetLock(bool flag) => Lock?.SetActive(flag);
    public void SetDscTex(string text) => SkillDecTex?.SetText(text);

    public override void OnButtonDown() => SkillDec?.SetActive(true);
    public override void OnButtonUp() => SkillDec?.SetActive(false);
    public override void OnExit() => SkillDec?.SetActive(false);
}
