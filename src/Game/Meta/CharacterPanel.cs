namespace FiveLanes.Game;

/// <summary>The runner game's roles with their skills. It leads back to who opened it.</summary>
public sealed class CharacterPanel : RoleChoicePanel
{
    SceneObject? SkillSample, HeadSample;

    static RoleDataHandle Roles => DataCenter.Instance.RoleDataHandle;

    public override void OnCreate()
    {
        base.OnCreate();
        SkillSample = Object.Find("Skills/SkillItem");
        HeadSample = Object.Find("Heads/HeadItem");
        GetButton("BackBtn", () => Runner.GoBack(this));
        GetButton("GrowMaxBtn", () => Open<SkillPanel>(new PackagePaymentInfo { payAction = EIAPAction.FullLevel, RoleID = OnshowRoleID }));
    }

    protected override void RefreshOnShowRole(object param)
    {
        base.RefreshOnShowRole(param);
        RemoveDynamicElements(true, 1);
        ShowHeads();
        if (RoleData.dataMap.TryGetValue(OnshowRoleID, out var role)) ShowSkills(role);
    }

    void ShowHeads()
    {
        foreach (var role in Roles.StateDic.Keys)
        {
            if (HeadSample == null || AddElement<UIButton>(HeadSample, "HeadItem" + role) is not { } head) continue;
            head.SetSprit(ImagePathDef.DLCOMMONPATH, role);
            head.OnBindEventClick(_ => Choose(role));
            head.Object.Find("Lock")?.SetActive(!Roles.CheckStateUnlock(role));
            head.Object.Find("OnselectTag")?.SetActive(role == OnshowRoleID);
            head.Show();
        }
    }

    void ShowSkills(RoleData role)
    {
        for (var i = 0; i < role.skillList.Count && SkillSample != null; i++)
            if (RoleSkill.dataMap.TryGetValue(role.skillList[i], out var skill))
                AddElement<SkillItem>(SkillSample, "SkillItem" + skill.id)?
                    .SetSkill($"Image/BattleSpacePanel/{skill.id}", Roles.CheckRoleSkillUnlock(role.id, i + 1), skill.tips, skill.lockLevel);
    }
}
