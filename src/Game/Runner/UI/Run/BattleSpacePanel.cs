namespace FiveLanes.Game;

/// <summary>What the player sees in the battle space: lives, the way to its end, and buttons for whoever fights.</summary>
public sealed class BattleSpacePanel() : RunHud("HPList/HPChild0")
{
    // The special skill stops the game for an effect.
    const uint SkillEffect = 10006;
    const float SkillDelay = 0.5f; // seconds

    /// <summary>How far ahead a skill strikes, in units.</summary>
    const float SkillReach = 60;

    /// <summary>At most, of the way that is left.</summary>
    const int Digits = 5;

    /// <summary>Bit of the player's settings: the buttons stand as in the template.</summary>
    const int ButtonPlaces = 2;

    readonly List<RoleSkillElement> skills = [];
    UIButton? JumpBtn, FightBtn;
    UIText? DistanceTxt;
    BattleBarElement? MonsterInfoOB;
    Slider? DistanceSlider;
    (float[] Anchor, Vector2 Pos) JumpV3, AttackV3;

    static Role? Role => RoleService.Instance.GetRunningRole();

    public override void OnCreate()
    {
        base.OnCreate();
        MonsterInfoOB = GetElement<BattleBarElement>("InfoList/MonsterAims");
        DistanceTxt = GetElement<UIText>("PlayerCtr/DistanceInfo/Distance_Txt");
        DistanceSlider = Object.Find("PlayerCtr/DistanceInfo/DistanceSlider")?.Get<Slider>();
        JumpBtn = GetControl("JumpBtn", role => role.Jump());
        FightBtn = GetControl("FightBtn", role => role.Attack());
        if (JumpBtn?.rectTransform is { } jump) JumpV3 = (jump.Anchor, jump.Pos);
        if (FightBtn?.rectTransform is { } fight) AttackV3 = (fight.Anchor, fight.Pos);
        foreach (var name in (string[])["FirstBtn", "SecondBtn", "SpecialBtn"])
        {
            if (GetElement<RoleSkillElement>("PlayerCtr/" + name) is not { } skill) continue;
            skill.OnBindEventClick(_ => UseSkill(skill));
            skills.Add(skill);
        }
        GetButton("PlayerCtr/PauseBtn", Pause);
    }

    /// <summary>A button that acts at the press itself.</summary>
    UIButton? GetControl(string name, Action<Role> act)
    {
        var button = GetElement<UIButton>("PlayerCtr/" + name);
        button?.NeedAnimate = false;
        button?.OnBindEventDown(go =>
        {
            MiscUIDOAnimation.BtnDownAnimation(go);
            if (!isResuming && Role is { } role) act(role);
        });
        return button;
    }

    public override void OnShow()
    {
        base.OnShow();
        var isAsLaidOut = DataCenter.Instance.PlayerData.GameCtlStateCheck(ButtonPlaces);
        if (JumpBtn?.rectTransform is { } jump) (jump.Anchor, jump.Pos) = isAsLaidOut ? JumpV3 : AttackV3;
        if (FightBtn?.rectTransform is { } fight) (fight.Anchor, fight.Pos) = isAsLaidOut ? AttackV3 : JumpV3;
        MessageCenter.Instance.AddListener<int>(nameof(BindingDataBase.ClassType.GuideCheck), OnGuideCheck);
        ShowSkills(DataCenter.Instance.RoleDataHandle);
        // The first lesson introduces them.
        foreach (var skill in skills) skill.SetActive(!GuideManager.IsOpen(1));
    }

    void ShowSkills(RoleDataHandle roles)
    {
        if (!RoleData.dataMap.TryGetValue(roles.curUseID, out var role)) return;
        for (var i = 0; i < Math.Min(skills.Count, role.skillList.Count); i++)
            skills[i].ShowInfo(i, role.skillList[i], roles.CheckRoleSkillUnlock(role.id, i + 1));
    }

    public override void OnHide()
    {
        base.OnHide();
        MessageCenter.Instance.RemoveListener<int>(nameof(BindingDataBase.ClassType.GuideCheck), OnGuideCheck);
    }

    void OnGuideCheck(int step)
    {
        if (step == 21 && FightBtn != null) GuideManager.Instance.StartGuide(new GuidStep21BSAttack(FightBtn));
        else if (step == 22 && skills.Count > 0)
        {
            ShowSkill();
            GuideManager.Instance.StartGuide(new GuidStep22BSAttack(skills[^1]));
        }
    }

    /// <summary>Shows the buttons of the skills.</summary>
    public void ShowSkill()
    {
        foreach (var skill in skills) skill.SetActive(true);
    }

    void Pause()
    {
        if (isResuming) return;
        Hide();
        Open<DLPausePanel>(prePanel: this);
    }

    void UseSkill(RoleSkillElement skill)
    {
        if (isResuming || Role is not { } role || !skill.ButtonClick()) return;
        role.Attack();
        Strike(role.GetPos().Z, RoleSkill.dataMap[skill.RoleSkillID].skillHurt);
        if (skill == skills[^1]) StartRoutine(PlayEffect());
    }

    /// <summary>Hurts everything ahead.</summary>
    static void Strike(float from, int hurt)
    {
        foreach (var obstacle in World.Current.FindAll<XCObstacleBase>())
            if (obstacle.pIsActive && obstacle.Object.Position.Z - from is > 0 and < SkillReach) obstacle.BeAttack(hurt);
    }

    static IEnumerator<Wait> PlayEffect()
    {
        yield return Wait.Seconds(SkillDelay);
        if (ScreenEffectManager.Instance.CreateScreenEffect(SkillEffect) is not { mEffectObject: { } picture } effect) yield break;
        // When it is taken away before its time, the pause ends with its picture.
        TimeManager.Instance.GamePause(picture);
        effect.SetEffectFinish(() => TimeManager.Instance.GameResume(picture));
    }

    /// <summary>The new life flies in.</summary>
    public override void AddHp(Vector3 vpos)
    {
        base.AddHp(vpos);
        if (LastLife?.Find("Img") is { } life) MiscUIAnimation.HPAnimationShow(life, vpos);
    }

    protected override void LateUpdate()
    {
        base.LateUpdate();
        var (left, way) = (GameData.Instance.BattleDistance, CreateBattleSpaceManager.Instance.pEndPoint.Z);
        if (left >= 0 && way > 0)
        {
            DistanceTxt?.SetText(LocalNum((int)left, Digits, false));
            DistanceSlider?.Value = 1 - left / way;
        }
        MonsterInfoOB?.SetActive(GameData.Instance.BattleSpaceKillMasterNum > 0);
        MonsterInfoOB?.UpdateShowInfo();
    }
}
