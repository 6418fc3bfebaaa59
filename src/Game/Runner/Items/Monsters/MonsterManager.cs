namespace FiveLanes.Game;

/// <summary>Monsters that belong to no section, and what they drop.</summary>
public sealed class MonsterManager : ItemManager
{
    /// <summary>Farther ahead of the camera nothing is kept.</summary>
    const float Reach = 300;

    public static MonsterManager Instance => World.Current.Single<MonsterManager>();

    public void RegisterMonster(MonsterBase mb) => RegisterItem(mb);
    public void UnregisterMonster(MonsterBase mb) => UnregisterItem(mb);

    protected override void OnSystemLateUpdate(float deltaTime)
    {
        if (Traveller.Current is not { } player || CameraManager.Instance.pMainCamera is not { } camera) return;
        var behind = player.Body.Position.Z - camera.GetCameraPosition().Z;
        mItemList.Update(deltaTime, player, behind, Reach - behind);
    }
}
