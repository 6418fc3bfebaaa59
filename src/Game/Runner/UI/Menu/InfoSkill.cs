namespace FiveLanes.Game;

/// <summary>A skill's picture and what it adds.</summary>
public sealed class InfoSkill : UIElement
{
    UIText? SkillTxt;
    UIImage? SkillImg;

    public override void OnCreate()
    {
        base.OnCreate();
        SkillTxt = GetElement<UIText>("SkillTxt");
        SkillImg = GetElement<UIImage>("SkillImg");
    }

    /// <param name="skill">1 more gold, 2 seconds of sprint, 3 another bonus; and how much.</param>
    public void SetUI(KeyValuePair<int, float> skill)
    {
        var (kind, value) = skill;
        SkillImg?.SetSpritWithActive("Image/XCRoleChoose/" + (kind is >= 1 and <= 3 ? $"Skill{kind}" : ""));
        SkillTxt?.SetText(kind switch { 1 or 3 => $"+{value}%", 2 => $"{value}s", _ => "" });
    }
}
