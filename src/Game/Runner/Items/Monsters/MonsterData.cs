namespace FiveLanes.Game;

public sealed class MonsterData : ConfigDataT<MonsterData>
{
    public const string fileName = "Data/XML/MonsterData";

    public int id, moveSpeed, attackPlayerDist, killScore, hurtDist, Hurt, Hp;
    public string name = "", type = "", dieEffect = "", material = "";
}
