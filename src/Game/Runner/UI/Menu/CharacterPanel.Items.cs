namespace FiveLanes.Game;

public sealed partial class CharacterPanel
{
    /// <summary>A role to choose.</summary>
    public sealed class UIHeadItem : UIButton
    {
        const float Large = 108, Small = 88;

        public Action<UIHeadItem>? onCkickHead { get; set; }

        public int charaId
        {
            get;
            set
            {
                field = value;
                SetSprit(ImagePathDef.DLCOMMONPATH, value);
                Object.Find("Lock")?.SetActive(!Roles.CheckStateUnlock(value));
            }
        }

        public override void OnCreate()
        {
            base.OnCreate();
            OnBindEventClick(_ => onCkickHead?.Invoke(this));
        }

        /// <summary>The chosen one is larger and has a star.</summary>
        public void SetSize(bool isSelected)
        {
            rectTransform?.Size = new(isSelected ? Large : Small);
            Object.Find("OnselectTag")?.SetActive(isSelected);
        }
    }

    /// <summary>A skill of the role in the battle.</summary>
    public sealed class UISkillItem : SkillItem
    {
        public int skillId { get; private set; }

        /// <summary>Shows a row of <see cref="RoleSkill"/>, if it has a picture.</summary>
        public void SetSkill(int id)
        {
            skillId = id;
            var skill = RoleSkill.dataMap[id];
            SetSprit("Image/BattleSpacePanel/{0}", id);
            SetDscTex(string.Format(skill.tips, skill.lockLevel));
            if (image?.Texture != null) Show();
        }
    }
}
