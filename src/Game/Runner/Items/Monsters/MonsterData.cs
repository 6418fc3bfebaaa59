namespace FiveLanes.Game;

public sealed class MonsterData : ConfigDataT<MonsterData>
{
    public const string fileName = "Data/XML/MonsterData";

    public int id, moveSpeed, attackPlayerDist, hurtDist;
    public string material = "";

    // Read by nothing yet: its logic knows a monster's hit points.
    public int killScore, Hurt, Hp;
    public string name = "", type = "", dieEffect = "";
}
