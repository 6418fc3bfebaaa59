namespace FiveLanes.Game;

/// <summary>Things that were dropped on the road and belong to no section: they fly to the player, or stay behind and go.</summary>
public sealed class CoinsManager : ItemManager
{
    /// <summary>How far behind the camera things are kept.</summary>
    const float CleanCoinsOffset = 10;

    // From the player: to each side, ahead where a thing begins to fly, ahead where it is taken.
    const float Width = 1, FlightReach = 3, Reach = 0.5f;

    public static CoinsManager Instance => World.Current.Single<CoinsManager>();

    protected override void OnSystemLateUpdate(float deltaTime)
    {
        if (Traveller.Current is not { } player || CameraManager.Instance.pMainCamera is not { } camera) return;
        var oldest = camera.GetCameraPosition().Z - CleanCoinsOffset;
        mItemList.ForEach((player.Body, oldest), static (item, now) => Meet(item, now.Body, now.oldest));
    }

    static void Meet(XCItemBase item, SceneObject player, float oldest)
    {
        if (!item.Object.Active) return;
        var way = player.Position - item.Object.Position;
        if (item.Object.Position.Z < oldest) item.Recycle(true);
        else if (Math.Abs(way.X) >= Width) return;
        else if (way.Z >= -Reach)
        {
            item.GetItem(way.LengthSquared());
            item.Recycle(true);
        }
        else if (way.Z > -FlightReach) item.UseAbsorbAnim(player, 0, ItemList.AbsorbTime);
    }
}
