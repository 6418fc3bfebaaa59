namespace FiveLanes.Game;

public sealed class BossData : ConfigDataT<BossData>
{
    public const string fileName = "Data/XML/BossData";

    public int id, hp;
    public float height; // above the ground
    public int enterLogic, deadLogic; // rows of its first and last phase
    public string name = "", path = "", headIconPath = "";
}
