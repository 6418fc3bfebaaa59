namespace FiveLanes.Game;

/// <summary>Things that were dropped on the road and belong to no section: they fly to the player's car, or stay behind and go.</summary>
public sealed class CoinsManager : SystemBase
{
    /// <summary>How far behind the camera things are kept.</summary>
    const float CleanCoinsOffset = 10;

    // From the car: to each side, ahead where a thing begins to fly, ahead where it is taken.
    const float Width = 1, FlightReach = 3, Reach = 0.5f;

    /// <summary>Seconds.</summary>
    const float FlightTime = 0.6f;

    // What is taken while they are gone through leaves at the end of the pass.
    readonly NotifyList<XCItemBase> mDropItemList = new();

    public static CoinsManager Instance => World.Current.Single<CoinsManager>();

    public void RegisterItem(XCItemBase ib) => mDropItemList.AddListener(ib);
    public void UnregisterItem(XCItemBase ib) => mDropItemList.RemoveListener(ib);

    protected override void OnSystemLevelGoingUnload() => Release();

    public void Release()
    {
        mDropItemList.Notify(static item => item.Recycle(true));
        mDropItemList.Clear();
    }

    protected override void OnSystemLateUpdate(float deltaTime)
    {
        if (mDropItemList.Count > 0 && CameraManager.Instance.pMainCamera is { } camera && CarManager.Instance.pHostPlayerCar is { } car) Fly(camera, car);
    }

    void Fly(MainCameraObject camera, HostPlayerCar car)
    {
        var oldest = camera.GetCameraPosition().Z - CleanCoinsOffset;
        mDropItemList.Notify(item =>
        {
            var delta = car.GetCarPosition() - item.Object.Position;
            if (item.Object.Position.Z < oldest) Drop(item);
            else if (Math.Abs(delta.X) >= Width) return;
            else if (delta.Z >= -Reach)
            {
                item.GetItem(delta.LengthSquared());
                Drop(item);
            }
            else if (delta.Z > -FlightReach) item.UseAbsorbAnim(car.pCarObject, 0, FlightTime);
        });
    }

    void Drop(XCItemBase item)
    {
        UnregisterItem(item);
        item.Recycle(true);
    }
}
