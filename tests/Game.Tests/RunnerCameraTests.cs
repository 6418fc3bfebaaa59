namespace FiveLanes.Game.Tests;

public sealed class RunnerCameraTests
{
    readonly World world = World.New();
    readonly MainCameraObject camera;

    public RunnerCameraTests()
    {
        CameraManager.Instance.Init();
        camera = CameraManager.Instance.pMainCamera!;
    }

    Camera Eye => camera.pCamera!;

    void Run(float seconds)
    {
        for (var ticks = seconds * Clock.TicksPerSecond; ticks > 0; ticks--)
        {
            world.Tick();
            CameraManager.Instance.Update(TimeManager.deltaTime);
        }
    }

    [Fact]
    public void The_weightier_logic_stays_unless_it_is_reset()
    {
        Assert.False(Eye.Enabled);
        camera.AttachCameraLogic(ECamLogicType.Scratch);
        camera.AttachCameraLogic(ECamLogicType.CarGame);
        Assert.Equal((true, 27.3f, 0.41f), (Eye.Enabled, Eye.FieldOfView, Eye.Width));
        camera.AttachCameraLogic(ECamLogicType.Static);
        Assert.Equal((ECamLogicType.Static, 1f), (camera.pCameraLogic!.pCamLogicType, Eye.Width));
        camera.ResetLogic(ECamLogicType.None);
        camera.ResetLogic(ECamLogicType.Openning);
        camera.ResetLogic(ECamLogicType.CarGame);
        Assert.Equal(55, Eye.FieldOfView);
        Assert.NotNull(camera.GetCameraLogic<CL_CarGame>());
        camera.DetachCameraLogic();
        Assert.False(Eye.Enabled);
    }

    [Fact]
    public void Follows_who_travels()
    {
        var car = CarManager.Instance.CreateHostCar(1101, 17101)!;
        car.pCarObject.Position = new(5, 2, 100);
        camera.ResetLogic(ECamLogicType.CarGame);
        camera.ReActiveCurrentLogic();
        Assert.Equal(new(5, 13, 87.5f), camera.GetCameraPosition());
        Assert.Equal(29, Eye.Object.Euler.X, 2);

        camera.pCameraLogic!.HitShake();
        Run(0.1f);
        Assert.NotEqual(13, camera.GetCameraPosition().Y);
        Run(0.5f);
        Assert.Equal(13, camera.GetCameraPosition().Y, 2);

        // The camera stays in the middle of the road, for a role and for a car.
        camera.ResetLogic(ECamLogicType.Normal);
        Run(3);
        Assert.Equal((0f, 13f, 85f), (camera.GetCameraPosition().X, MathF.Round(camera.GetCameraPosition().Y, 2), MathF.Round(camera.GetCameraPosition().Z, 2)));
        Assert.Equal(21.12f, Eye.Object.Euler.X, 2);
        RoleService.Instance.CreateRole(1101)!.SetPos(new(0, 0, 300));
        Run(3);
        Assert.Equal(285, camera.GetCameraPosition().Z, 1);
    }

    [Fact]
    public void Goes_along_with_a_plane_that_shoots_off()
    {
        var car = CarManager.Instance.CreateHostCar(1101, 17101)!;
        camera.ResetLogic(ECamLogicType.CarGame);
        camera.ReActiveCurrentLogic();
        car.pHostCarAI.ChangeVehicle(EVehicle.Plane);
        var behind = 12.5f;
        for (var ticks = 0; ticks < 2 * Clock.TicksPerSecond; ticks++)
        {
            car.pCarObject.Position += new Vector3(0, 0, 2);
            Run(Clock.TickTime);
            var now = car.GetCarPosition().Z - camera.GetCameraPosition().Z;
            Assert.InRange(now - behind, -0.01f, 0.6f);
            behind = now;
        }
        Assert.Equal(22, behind, 1);
    }
}
