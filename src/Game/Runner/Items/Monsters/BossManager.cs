namespace FiveLanes.Game;

/// <summary>The boss of a road, if there is one. It comes, waits and goes with its road.</summary>
public sealed class BossManager : SystemBase, IItemNotify
{
    /// <summary>That of the present road.</summary>
    public static BossManager Instance => Role.Space?.pBossManager ?? World.Current.Single<BossManager>();

    public MonsterBoss? pBoss { get; private set; }

    /// <summary>Brings a boss, if there is none.</summary>
    public void CreateBoss(int bossId)
    {
        if (pBoss.Alive()) return;
        if (!BossData.dataMap.TryGetValue(bossId, out var data))
        {
            Logger.Error("No Boss Data id=" + bossId);
            return;
        }
        if (World.Current.Assets.Template(data.path) is not { } template)
        {
            Logger.Error("Missing " + data.path);
            return;
        }
        pBoss = template.Copy().GetOrAdd<MonsterBoss>();
        pBoss.SetBossData(data);
        AddItem(pBoss);
        pBoss.Init();
    }

    public void AddItem(XCItemBase item) => item.SetListener(this);
    public void RemoveItem(XCItemBase item) => Release();

    public void Release()
    {
        if (pBoss.Alive()) pBoss.Object.Destroy();
        pBoss = null;
    }

    public void Show(bool show)
    {
        if (pBoss.Alive()) pBoss.Object.SetActive(show);
    }

    protected override void OnSystemUpdate(float deltaTime) => pBoss?.ItemUpdate(deltaTime);
}
