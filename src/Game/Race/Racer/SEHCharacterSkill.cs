namespace FiveLanes.Game;

/// <summary>What the player can do for a while, as bits: things on the road get them in every frame.</summary>
public static class RoleSkills
{
    public const int Magent = 1 << 1, Invincible = 1 << 2, Coin_X2 = 1 << 3, Acc = 1 << 4, Score_X2 = 1 << 5, Shield = 1 << 6,
        DoubleJump = 1 << 7, Stop = 1 << 8, EnForceCoin = 1 << 9;
}

/// <summary>The player's pickups at work.</summary>
public sealed partial class SEHCharacterSkill : Component, IPause
{
    const float ShieldTime = 30, DoubleCoinTime = 10, MagnetTime = 1;

    SEHCharacterEffect? m_characterEffect;
    float shieldLeft, doubleCoinLeft, magnetLeft;

    /// <summary>The tap boost spares its racer too.</summary>
    bool m_bIsInvincible2;

    /// <summary>Bits of <see cref="RoleSkills"/>.</summary>
    public int curSkill { get; private set; }

    public int GetSkill() => curSkill;

    public void Init(SEHCharacterEffect effect) => m_characterEffect = effect;

    // What is at work already isn't renewed.

    public void OpenShieldPropSkill()
    {
        if (shieldLeft > 0) return;
        shieldLeft = ShieldTime;
        SEHAudioManager.Instance.PlayAudio("Shield", false, true, AudioType.Sound);
        m_characterEffect?.ActiveShieldEffect(true);
    }

    public void OpenMagnetPropSkill()
    {
        if (magnetLeft > 0) return;
        magnetLeft = MagnetTime;
        SEHAudioManager.Instance.PlayAudio("Magnet", true, true, AudioType.Sound);
    }

    public void OpenDoubleCoinSkill()
    {
        if (doubleCoinLeft > 0) return;
        doubleCoinLeft = DoubleCoinTime;
        Set(RoleSkills.Coin_X2, true);
    }

    public void SetInvincible2Skill(bool _b) => m_bIsInvincible2 = _b;

    /// <summary>For the rest of the race.</summary>
    public void SetEnForceCoin() => Set(RoleSkills.EnForceCoin, true);

    // A pause is only a mark for things on the road: nothing here runs in one anyway.
    public void StopSkill() => Set(RoleSkills.Stop, true);
    public void ResumeSkill() => Set(RoleSkills.Stop, false);

    void IPause.OnAppGlobalPause(bool pause) => Set(RoleSkills.Stop, pause);
    protected override void OnCreated() => TimeManager.Instance.RegisterNotify(this);
    protected override void OnDestroyed() => TimeManager.Instance.UnregisterNotify(this);

    protected override void Update()
    {
        if (Ends(ref shieldLeft)) m_characterEffect?.ActiveShieldEffect(false);
        if (Ends(ref doubleCoinLeft)) Set(RoleSkills.Coin_X2, false);
        if (Ends(ref magnetLeft)) SEHAudioManager.Instance.StopAudio("Magnet");
        CountRoleSkills();
        Set(RoleSkills.Invincible, m_bIsInvincible2 || shieldLeft > 0 || invincibleLeft > 0);
        Set(RoleSkills.Magent, magnetLeft > 0 || roleMagnetLeft > 0);
    }

    /// <summary>Counts down; true in the frame in which it is over.</summary>
    static bool Ends(ref float left)
    {
        if (left <= 0) return false;
        left -= TimeManager.deltaTime;
        return left <= 0;
    }

    void Set(int skill, bool on) => curSkill = on ? curSkill | skill : curSkill & ~skill;
}
