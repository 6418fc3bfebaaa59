namespace FiveLanes.Game;

/// <summary>A skill of a role or a pet. It tells about itself while it is held.</summary>
public sealed class SkillItem : UIButton
{
    SceneObject? Lock, SkillDec;
    UIText? SkillDecTex;

    public override void OnCreate()
    {
        base.OnCreate();
        Lock = Object.Find("Lock");
        SkillDec = Object.Find("SkillDec");
        SkillDecTex = GetElement<UIText>("SkillDec/Text");
    }

    /// <param name="path">Of its picture.</param>
    /// <param name="tips">{0} stands for the level that unlocks it, {1} for its strength.</param>
    public void SetSkill(string path, bool isUnlocked, string tips, int unlockLv, int value = 0)
    {
        SetSprit(ObjectLoader.GetSpriteBySpriteHolder(path));
        Lock?.SetActive(!isUnlocked);
        SkillDecTex?.SetText(string.Format(tips, unlockLv, value));
        SkillDec?.SetActive(false);
        Show();
    }

    public override void OnButtonDown() => SkillDec?.SetActive(true);
    public override void OnButtonUp() => SkillDec?.SetActive(false);
    public override void OnExit() => SkillDec?.SetActive(false);
}
