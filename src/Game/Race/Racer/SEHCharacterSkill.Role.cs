namespace FiveLanes.Game;

// Skills that drivers of the runner game bring along, and the early end of all.
public sealed partial class SEHCharacterSkill
{
    const float RoleCoinTime = 10, RoleMagnetTime = 1, DoubleScoreTime = 5, InvincibleTime = 3;

    float roleCoinLeft, roleMagnetLeft, doubleScoreLeft, invincibleLeft;

    public bool IsMagnet() => magnetLeft > 0;
    public bool IsDoubleCoin() => doubleCoinLeft > 0 || roleCoinLeft > 0;

    public void OpenDoubleCoinRoleSkill()
    {
        if (roleCoinLeft > 0) return;
        roleCoinLeft = RoleCoinTime;
        Set(RoleSkills.Coin_X2, true);
    }

    public void OpenMagnetSkill() => roleMagnetLeft = roleMagnetLeft > 0 ? roleMagnetLeft : RoleMagnetTime;

    // These begin anew each time.

    public void OpenInvincibleSkill() => invincibleLeft = InvincibleTime;

    public void OpenDoubleScoreSkill()
    {
        doubleScoreLeft = DoubleScoreTime;
        Set(RoleSkills.Score_X2, true);
    }

    void CountRoleSkills()
    {
        if (Ends(ref roleCoinLeft)) Set(RoleSkills.Coin_X2, false);
        if (Ends(ref doubleScoreLeft)) Set(RoleSkills.Score_X2, false);
        Ends(ref roleMagnetLeft);
        Ends(ref invincibleLeft);
    }

    // The end before the time

    public void CloseShieldPropSkill()
    {
        shieldLeft = 0;
        m_characterEffect?.ActiveShieldEffect(false);
    }

    public void CloseMagnetPropSkill()
    {
        magnetLeft = 0;
        SEHAudioManager.Instance.StopAudio("Magnet");
    }

    public void CloseDoubleCoinSkill() => Close(ref doubleCoinLeft, RoleSkills.Coin_X2);
    public void CloseDoubleCoinRoleSkill() => Close(ref roleCoinLeft, RoleSkills.Coin_X2);
    public void CloseDoubleScoreSkill() => Close(ref doubleScoreLeft, RoleSkills.Score_X2);
    public void CloseMagnetSkill() => roleMagnetLeft = 0;
    public void CloseInvincibleSkill() => invincibleLeft = 0;
    public void EndEnForceCoin() => Set(RoleSkills.EnForceCoin, false);

    void Close(ref float left, int skill)
    {
        left = 0;
        Set(skill, false);
    }

    /// <summary>Marks a skill without starting it.</summary>
    /// <param name="skill">One of <see cref="RoleSkills"/>.</param>
    public void AddSkill(int skill) => Set(skill, true);

    /// <summary>1 is solid.</summary>
    public void SetShaderAlpha(float _Alpha) => Object.GetOrAdd<SEHCharacterMesRenderer>().SetMeshRendererAlpha(_Alpha);
}
