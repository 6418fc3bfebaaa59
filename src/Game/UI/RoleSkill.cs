namespace FiveLanes.Game;

public sealed class RoleSkill : ConfigDataT<RoleSkill>
{
    public const string fileName = "Data/XML/RoleSkill";

    public int id;
    public int cd; // seconds until it can be used again
    public int lockLevel, skillHurt;
    public string name = "", tips = "";
}
