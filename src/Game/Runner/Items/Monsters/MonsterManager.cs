namespace FiveLanes.Game;

/// <summary>Monsters that belong to no section, and what they drop. Who registers them ticks it.</summary>
public sealed class MonsterManager : SystemBase
{
    /// <summary>Farther ahead of the camera nothing is kept.</summary>
    const float Reach = 300;

    // What recycles itself while they are gone through leaves at the end of the pass.
    readonly NotifyList<MonsterBase> mMonsterList = new();
    readonly NotifyList<XCItemBase> mDropItemList = new();

    public static MonsterManager Instance => World.Current.Single<MonsterManager>();

    public void RegisterMonster(MonsterBase mb) => mMonsterList.AddListener(mb);
    public void UnregisterMonster(MonsterBase mb) => mMonsterList.RemoveListener(mb);
    public void RegisterItem(XCItemBase ib) => mDropItemList.AddListener(ib);
    public void UnregisterItem(XCItemBase ib) => mDropItemList.RemoveListener(ib);

    public void HideMonster() => ForEach(static item => item.Hide());
    public void ShowMonster() => ForEach(static item => item.Show());

    public void Release()
    {
        ForEach(static item => item.Recycle(true));
        mMonsterList.Clear();
        mDropItemList.Clear();
    }

    protected override void OnSystemLateUpdate(float deltaTime)
    {
        if (RoleService.Instance.GetRunningRole() is not { } role || CameraManager.Instance.pMainCamera is not { } camera) return;
        var eye = camera.GetCameraPosition().Z;
        ForEach(item =>
        {
            if (item.Object.Position.Z - eye is < 0 or > Reach)
            {
                UnregisterItem(item);
                item.Recycle(true);
                return;
            }
            item.ItemUpdate(deltaTime);
            item.GetItem(role.GetPos() - item.Object.Position);
        });
    }

    void ForEach(Action<XCItemBase> action)
    {
        mMonsterList.Notify(action);
        mDropItemList.Notify(action);
    }
}
