namespace FiveLanes.Game.Tests;

public sealed class InputGestureTests : RunningRace
{
    static readonly Vector2 Free = new(640, 300);

    void Start()
    {
        Race(Championship);
        Until(() => Player.pController.Velocity.Z > 10);
    }

    void Stroke(Vector2 from, Vector2 way)
    {
        world.Pointer.MoveTo(from);
        world.Pointer.Press();
        world.Tick();
        for (var part = 1; part <= 4; part++)
        {
            // A hand that trembles at first.
            world.Pointer.MoveTo(from + way * part / 4 + (part == 1 ? new(3, -3) : default));
            world.Tick();
        }
        world.Pointer.Release();
        world.Tick();
    }

    [Fact]
    public void Strokes_beside_the_buttons_of_a_race_steer()
    {
        Start();
        foreach (var (way, lane) in ((int, int)[])[(-60, 0), (60, 2)])
        {
            Stroke(Free, new(way, -way / 3));
            Stroke(Free, new(way, -way / 3)); // waits for the first one's lane change
            world.Run(0.6f);
            Assert.Equal(lane, Player.pCurRoadPosID);
        }
        Stroke(Free, new(20, -60));
        Assert.True(Player.pController.Height < 1); // it rolls
        Stroke(Free, new(-20, 60));
        Until(() => Player.Object.Position.Y > 1);
        world.Run(2);
        // A hand that slips on a button presses it all the same, once.
        Stroke(new(270, 90), new(5, 60));
        world.Run(0.5f);
        Assert.Equal((3, 0f), (Player.pCurRoadPosID, MathF.Round(Player.Object.Position.Y, 1)));
    }

    [Fact]
    public void A_surface_for_one_side_takes_each_stroke_across_for_it_however_it_reads_them()
    {
        Start();
        Page.Object.Find("Strokes")!.SetActive(false);
        var surface = Page.Object.Find("Effect")!.Add<InputGesture>();
        surface.isDirLeft = surface.isDirUp = true;
        foreach (var type in (int[])[0, 2])
        {
            surface.m_iTouchType = type;
            var lane = Player.pCurRoadPosID;
            Stroke(Free, new(80, 8));
            Assert.Equal(lane - 1, Player.pCurRoadPosID);
            world.Run(1);
        }
        Stroke(Free, new(-20, -80));
        Until(() => Player.Object.Position.Y > 1);
    }
}
