namespace FiveLanes.Game;

/// <summary>The boss of a battle space.</summary>
public sealed class BossManager : ObjectBase
{
    public void CreateBoss(int bossId) { }
    public void Release() { }
}
