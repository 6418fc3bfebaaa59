namespace FiveLanes.Game;

/// <summary>The player's present skills as bits. Things on the road get them in every frame.</summary>
public static class RoleSkills
{
    public const int Magent = 1 << 1, Invincible = 1 << 2, Coin_X2 = 1 << 3, Acc = 1 << 4, Score_X2 = 1 << 5, Shield = 1 << 6,
        DoubleJump = 1 << 7, Stop = 1 << 8, EnForceCoin = 1 << 9;
}

/// <summary>The effects of the player's pickups, and skills that drivers of the runner game bring along.</summary>
public sealed class SEHCharacterSkill : Component, IPause
{
    /// <summary>A skill that lasts for this many seconds.</summary>
    /// <param name="bit">One of <see cref="RoleSkills"/>.</param>
    /// <param name="show">Called when it begins and ends.</param>
    sealed class Skill(int bit, float time, Action<bool>? show = null)
    {
        float left;

        public int Bit => left > 0 ? bit : 0;

        public void Open(bool anew = false)
        {
            if (left > 0 && !anew) return;
            left = time;
            show?.Invoke(true);
        }

        public void Close()
        {
            left = 0;
            show?.Invoke(false);
        }

        public void Count(float seconds)
        {
            if (left > 0 && (left -= seconds) <= 0) Close();
        }
    }

    readonly Skill shield, magnet, doubleCoin = new(RoleSkills.Coin_X2, 10),
        roleMagnet = new(RoleSkills.Magent, 1), roleCoin = new(RoleSkills.Coin_X2, 10), doubleScore = new(RoleSkills.Score_X2, 5), invincible = new(RoleSkills.Invincible, 3);
    readonly Skill[] skills;

    SEHCharacterEffect? m_characterEffect;

    /// <summary>Bits that other classes set and clear.</summary>
    int marks;

    /// <summary>Bits of <see cref="RoleSkills"/>.</summary>
    public int curSkill
    {
        get
        {
            var bits = marks;
            foreach (var skill in skills) bits |= skill.Bit;
            return bits;
        }
    }

    public int GetSkill() => curSkill;

    public SEHCharacterSkill()
    {
        shield = new(RoleSkills.Invincible, 30, on =>
        {
            if (on) SEHAudioManager.Instance.PlayAudio(AudioNameDef.Shield, false, true, AudioType.Sound);
            m_characterEffect?.ActiveShieldEffect(on);
        });
        magnet = new(RoleSkills.Magent, 1, on =>
        {
            if (on) SEHAudioManager.Instance.PlayAudio(AudioNameDef.Magnet, true, true, AudioType.Sound);
            else SEHAudioManager.Instance.StopAudio(AudioNameDef.Magnet);
        });
        skills = [shield, magnet, doubleCoin, roleMagnet, roleCoin, doubleScore, invincible];
    }

    public void Init(SEHCharacterEffect effect) => m_characterEffect = effect;

    protected override void OnCreated() => TimeManager.Instance.RegisterNotify(this);
    protected override void OnDestroyed() => TimeManager.Instance.UnregisterNotify(this);

    protected override void Update()
    {
        foreach (var skill in skills) skill.Count(TimeManager.deltaTime);
    }

    // A skill that is on already isn't started again

    public void OpenShieldPropSkill() => shield.Open();
    public void OpenMagnetPropSkill() => magnet.Open();
    public void OpenMagnetSkill() => roleMagnet.Open();
    public void OpenDoubleCoinSkill() => doubleCoin.Open();
    public void OpenDoubleCoinRoleSkill() => roleCoin.Open();

    // but each call starts these again.

    public void OpenDoubleScoreSkill() => doubleScore.Open(anew: true);
    public void OpenInvincibleSkill() => invincible.Open(anew: true);

    // Ending skills early

    public void CloseShieldPropSkill() => shield.Close();
    public void CloseMagnetPropSkill() => magnet.Close();
    public void CloseMagnetSkill() => roleMagnet.Close();
    public void CloseDoubleCoinSkill() => doubleCoin.Close();
    public void CloseDoubleCoinRoleSkill() => roleCoin.Close();
    public void CloseDoubleScoreSkill() => doubleScore.Close();
    public void CloseInvincibleSkill() => invincible.Close();

    // Marks

    /// <summary>Invincible by the tap boost.</summary>
    public void SetInvincible2Skill(bool _b) => Mark(RoleSkills.Invincible, _b);

    /// <summary>For the rest of the race.</summary>
    public void SetEnForceCoin() => Mark(RoleSkills.EnForceCoin, true);
    public void EndEnForceCoin() => Mark(RoleSkills.EnForceCoin, false);

    void IPause.OnAppGlobalPause(bool pause) => Mark(RoleSkills.Stop, pause);

    // Only tells things on the road of a pause: this class stands still in one anyway.
    public void StopSkill() => Mark(RoleSkills.Stop, true);
    public void ResumeSkill() => Mark(RoleSkills.Stop, false);

    /// <param name="skill">One of <see cref="RoleSkills"/>.</param>
    public void AddSkill(int skill) => Mark(skill, true);

    void Mark(int skill, bool on) => marks = on ? marks | skill : marks & ~skill;

    public bool IsMagnet() => magnet.Bit != 0;
    public bool IsDoubleCoin() => (doubleCoin.Bit | roleCoin.Bit) != 0;

    /// <summary>1 is solid.</summary>
    public void SetShaderAlpha(float _Alpha) => Object.GetOrAdd<SEHCharacterMesRenderer>().SetMeshRendererAlpha(_Alpha);
}
