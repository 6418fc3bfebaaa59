namespace FiveLanes.Game.Tests;

public class ShowcaseTests
{
    readonly UIRawImage image;

    public ShowcaseTests()
    {
        World.New();
        var thing = new SceneObject("image");
        thing.Add<Rect>().Size = new(300.7f, 200.2f);
        thing.Add<Picture>();
        image = thing.Add<UIRawImage>();
        image.OnCreate();
    }

    [Fact]
    public void A_model_stands_before_a_camera_of_its_own_that_draws_the_picture()
    {
        var unit = new RenderIdleUnit(image);
        var camera = unit.pRenderTexObj.pCamera!;
        Assert.Equal(("RenderCamera_1", new Vector3(1010, 1000, 1000), 1 << 12), (camera.Object.Name, camera.Object.Position, camera.Mask));
        Assert.Same(unit.pTexture, image.rawImage!.Texture);
        Assert.Equal((300, 200), (unit.pTexture!.Width, unit.pTexture.Height));
        Assert.Null(unit.AddIdle(7, default, "Prefabs/UICar/{0}"));
        unit.AddIdle(2101, new(1, 0, 0), RenderIdleUnit.IDLE_PATH);
        unit.ClearIdles(-2);
        Assert.NotNull(unit.AddIdle(1101, new(1, 0, 0), RenderIdleUnit.IDLE_PATH));
        World.Current.Tick();
        Assert.Equal(["Idles"], camera.Object.Children.Select(child => child.Name));
        Assert.Equal((new Vector3(1, -2, 15), "1101"), (unit.pIdleTrans!.Position - camera.Object.Position, unit.pIdleTrans.Name));
        Assert.Equal(180, unit.pIdleTrans.LocalEuler.Y, 0.01f);

        unit.ReleaseSourse();
        unit.ReleaseSourse();
        World.Current.Tick();
        Assert.True(unit.pTexture.Released && !camera.Alive());
        Assert.Equal(new Vector3(1020, 1000, 1000), new RenderIdleUnit(image).pRenderTexObj.pCameraPosition);
    }

    [Fact]
    public void In_the_scene_driver_and_vehicle_come_and_go_by_themselves()
    {
        var data = DataCenter.Instance;
        data.RoleDataHandle.StateDic[1101] = data.VehicleDataHandle.StateDic[12101] = 0;
        var unit = new SceneIdleUnit();
        var driver = unit.AddIdleWithInfo(1101, RenderIdleUnit.IDLE_PATH, new(1, 0, 0))!.Object;
        Assert.Equal((new Vector3(8.45f, 0.05f, -0.74f), "RoleRoot"), (driver.Position, driver.Parent!.Name));
        Assert.Single(driver.GetAllBelow<MeshView>(), view => view.Meshes[0].Look == Look.Shadow);
        unit.CreateEffect(1101, default);
        Assert.Single(driver.GetAllBelow<Particles>());
        unit.AddIdleWithCar(12101, default);
        var car = World.Current.FindObject("12101")!;
        Assert.Equal("CarRoot", car.Parent!.Name);
        unit.CleanRoleIdle();
        Assert.Equal((false, true), (driver.Alive(), car.Alive()));
        unit.ReleaseSourse();
        Assert.False(car.Alive());
    }
}
