namespace FiveLanes.Game.Tests;

public sealed class InputGestureTests : RunningRace
{
    [Fact]
    public void Drags_steer_the_racer()
    {
        Race(Championship);
        Until(() => Player.pController.Velocity.Z > 10);
        var surface = new SceneObject().Add<InputGesture>();
        surface.isDirLeft = surface.isDirUp = true;
        // By the distance since the press, by the page's events, by the distance since the last frame.
        for (surface.m_iTouchType = 0; surface.m_iTouchType < 3; surface.m_iTouchType++)
        {
            Player.CallRMove(1);
            world.Run(1);
            var lane = Player.pCurRoadPosID;
            Drag(default);
            Drag(new(-50, 20));
            Assert.Equal(lane - 1, Player.pCurRoadPosID);
            world.Run(1);
        }
        surface.m_iTouchType = 0;
        Drag(new(-20, 50));
        Until(() => Player.Object.Position.Y > 1);

        void Drag(Vector2 way)
        {
            world.Pointer.Press();
            surface.OnPress(default);
            world.Tick();
            world.Pointer.MoveTo(world.Pointer.Position + way);
            surface.OnDrag(new(surface.Object, default, way));
            world.Tick();
            world.Pointer.Release();
            surface.OnRelease(default);
            world.Tick();
        }
    }
}
