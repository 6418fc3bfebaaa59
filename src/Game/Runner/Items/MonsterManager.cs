namespace FiveLanes.Game;

/// <summary>The monsters on the runner's road, and what they drop.</summary>
public sealed class MonsterManager : SystemBase
{
    public static MonsterManager Instance => World.Current.Single<MonsterManager>();

    public void HideMonster() { }
}
