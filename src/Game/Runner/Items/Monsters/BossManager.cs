namespace FiveLanes.Game;

/// <summary>The boss on the road, if there is one.</summary>
public sealed class BossManager : SystemBase, IItemNotify
{
    public static BossManager Instance => World.Current.Single<BossManager>();

    public MonsterBoss? pBoss { get; private set; }

    /// <summary>One at a time.</summary>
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
        SystemManager.Instance.AddSystemBase(this);
    }

    public void AddItem(XCItemBase item) => item.SetListener(this);
    public void RemoveItem(XCItemBase item) => Release();

    public void Release()
    {
        if (pBoss.Alive()) pBoss.Object.Destroy();
        pBoss = null;
    }

    protected override void OnSystemUpdate(float deltaTime) => pBoss?.ItemUpdate(deltaTime);
    protected override void OnSystemLevelGoingUnload() => Release();
}
