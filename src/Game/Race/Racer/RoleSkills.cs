namespace FiveLanes.Game;

/// <summary>Numbers of the player's skills. Things on the road get his present ones as bits, see <see cref="RoleSkillBits"/>.</summary>
public enum RoleSkills { None, Magent, Invincible, Coin_X2, Acc, Score_X2, Shield, DoubleJump, Stop, EnForceCoin }

public static class RoleSkillBits
{
    public static int Bit(this RoleSkills skill) => 1 << (int)skill;

    /// <summary>Whether a skill is among the present ones.</summary>
    public static bool Has(this int skills, RoleSkills skill) => (skills & skill.Bit()) != 0;
}
