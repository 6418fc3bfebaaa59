namespace FiveLanes.Game;

/// <summary>A skill of the role in the battle. It does nothing before <see cref="ShowInfo"/> has given it one.</summary>
public sealed class RoleSkillElement : CoolDownButton
{
    UIImage? InfoImg, Unlock;
    bool Unlockflag;

    /// <summary>A row of <see cref="RoleSkill"/>.</summary>
    public int RoleSkillID { get; private set; }

    /// <summary>The page's own number for it.</summary>
    public int index { get; private set; }

    public override void OnCreate()
    {
        base.OnCreate();
        InfoImg = GetElement<UIImage>("InfoImg");
        Unlock = GetElement<UIImage>("Unlock");
    }

    public void ShowInfo(int _index, int _roleSkillID, bool isUnlocked)
    {
        (index, RoleSkillID, Unlockflag) = (_index, _roleSkillID, isUnlocked);
        Unlock?.SetActive(!isUnlocked);
        InfoImg?.SetSprit("Image/BattleSpacePanel/{0}", _roleSkillID);
    }

    /// <summary>Uses the skill; false when it is locked or still needs time.</summary>
    public bool ButtonClick()
    {
        if (!Unlockflag || InitBeUse()) return false;
        UseIt();
        return true;
    }

    /// <summary>Whether it still needs time.</summary>
    public bool InitBeUse() => IsCoolingDown;

    /// <summary>Begins the time that it needs.</summary>
    public void UseIt() => SetCD(RoleSkill.dataMap[RoleSkillID].cd);
}
