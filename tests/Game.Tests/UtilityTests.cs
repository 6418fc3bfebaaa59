using System.Drawing;

namespace FiveLanes.Game.Tests;

/// <summary>Reports, chance, curves, colours and lists.</summary>
public sealed class UtilityTests
{
    readonly World world = World.New();

    [Fact]
    public void Reports_carry_time_and_class_and_can_be_switched_off()
    {
        world.Date = () => new(2024, 3, 2, 9, 5, 3, 42, 100);
        Logger.Error("Missing Param");
        Logger.LogByObject("hello", (object)new List<int>());
        Logger.WarningByType<UtilityTests>("hm");
        Logger.ShowLog = false;
        Logger.Error("unheard");
        Assert.Equal(
        [
            (LogLevel.Error, "【2024-03-02 09：05：03：0421】Log: Missing Param"),
            (LogLevel.Info, "【2024-03-02 09：05：03：0421】Log by Object: List`1 - hello"),
            (LogLevel.Warning, "【2024-03-02 09：05：03：0421】Log by Type: UtilityTests - hm"),
        ], world.Journal.Lines);
    }

    [Fact]
    public void The_same_seed_draws_the_same()
    {
        RandomHelper.InitRandom(7);
        var first = Draws();
        Assert.NotEqual(first, Draws());
        RandomHelper.InitRandom(7);
        Assert.Equal(first, Draws());
        Assert.All(first, draw => Assert.InRange(draw, 0, 4));
        Assert.Equal(5, first.Distinct().Count());
        static List<int> Draws() => [.. Enumerable.Range(0, 100).Select(_ => RandomHelper.GetRandom(5))];
    }

    [Fact]
    public void A_cycle_draws_nothing_twice_and_another_range_starts_anew()
    {
        for (var i = 0; i < 20; i++)
        {
            Assert.Equal([0, 1, 2], Enumerable.Range(0, 3).Select(_ => RandomHelper.GetRandom(0, 3, 3)).Order());
            RandomHelper.GetRandom(0, 9, 5); // left in the middle by another caller
            Assert.InRange(RandomHelper.GetRandom(4, 6, 5), 4, 5); // more draws than values: must end
        }
    }

    [Fact]
    public void Picks_keep_to_their_lists()
    {
        Assert.Equal([7, 7, 9], RandomHelper.GetRandomList([7, 9, 7], 3).Order());
        List<string> names = ["a", "b", "c"];
        Assert.Equal("c", RandomHelper.GetRandom(names, "a", "b"));
        Assert.Equal("a", RandomHelper.GetRandom(["a", "b"], "a", "b"));
        Assert.Equal(2, RandomHelper.GetRandomList(names, 2).Count);
        Assert.Single(names);
        Assert.Equal((4, 0), (RandomHelper.RandomSpecialInt(3, 5, [3, 5]), RandomHelper.RandomSpecialInt(4, 4, [4])));
        Assert.Equal([2, 3], RandomHelper.Sorting(new() { [1] = 10, [2] = 30, [3] = 20 }, 2));
        RandomHelper.OrderListClear([1, 2, 3]);
        Assert.Equal([2, 3, 1, 2], Enumerable.Range(0, 4).Select(_ => RandomHelper.GetNextOrderList()));
        Assert.Empty(world.Journal.Lines);
        Assert.Equal(0, RandomHelper.GetRandom(1, 3, [1, 2, 3]));
        Assert.Equal((LogLevel.Error, "safeCount"), Assert.Single(world.Journal.Lines));
    }

    [Fact]
    public void A_curve_runs_from_the_second_point_to_the_last_but_one()
    {
        Vector3[] points = [new(0, 0, 0), new(1, 5, 0), new(2, 0, 3), new(4, 1, 0), new(9, 9, 9)];
        Assert.Equal(points[1], MathLib.Interp(points, 0));
        Assert.Equal(points[2], MathLib.Interp(points, 0.5f));
        Assert.Equal(points[3], MathLib.Interp(points, 1));
        Assert.Equal([new(-1, -5, 0), .. points, new(14, 17, 18)], PathHelper.PathControlPointGenerator(points));
        Vector3[] ring = [.. points, points[0]];
        Assert.Equal([points[4], .. ring, points[1]], PathHelper.PathControlPointGenerator(ring));
        Assert.Equal(3, PathHelper.PathLength([new(0, 0, 0), new(1, 0, 0), new(2, 0, 0), new(3, 0, 0), new(4, 0, 0), new(5, 0, 0)]), 3);
        var path = PathHelper.CalculateWayPoint([new(Vector3.Zero), new(new(1, 0, 0)), new(new(1, 3, 0))], 2);
        Assert.Equal([0, 1, 2], path.Select(point => point.pTime));
    }

    [Fact]
    public void Signs_and_angles()
    {
        Assert.Equal((0, 1, -1), (MathLib.Sign(0.009f), MathLib.Sign(0.01f), MathLib.Sign(-0.01f)));
        Assert.Equal((true, true, false, false), (MathLib.SameSign(1, 1), MathLib.SameSign(-1, -1), MathLib.SameSign(2, 3), MathLib.SameSign(1, 0)));
        Assert.Equal(270, MathLib.PosAngleofVector(new(-1, 0, 0)), 0.1);
        Assert.Equal((-90, 180, -500), (MathLib.ClampAngle(270), MathLib.ClampAngle(180), MathLib.ClampAngle(-500)));
        Assert.Equal((370, 340, 10), (MathLib.RotateTowards(350, 30, 20), MathLib.RotateTowards(350, 300, 10), MathLib.RotateTowards(0, 10, 20)));
    }

    [Fact]
    public void Colours_rectangles_and_distances()
    {
        Assert.Equal(("FFFFFF", "000000FF", 'F', 15, 10), (MathLib.DecimalToHex24(-1), MathLib.DecimalToHex32(255), MathLib.DecimalToHexChar(99), MathLib.HexToDecimal('x'), MathLib.HexToDecimal('a')));
        Assert.Equal(unchecked((int)0xFF8000C0), MathLib.ColorToInt(MathLib.HexToColor(0xFF8000C0)));
        Assert.Equal(("00 00000101", ""), (MathLib.IntToBinary(5, 10), MathLib.IntToBinary(5, 0)));
        var share = MathLib.ConvertToTexCoords(new(10, 20, 30, 40), 100, 200);
        Assert.Equal(new RectangleF(10, 20, 30, 40), MathLib.ConvertToPixels(share, 100, 200, round: true));
        Assert.Equal(0.7f, share.Top, 5);
        Assert.Equal(new Vector2(3, -2), MathLib.ConstrainRect(new(-3, 5), new(2, 12), Vector2.Zero, new(10, 10)));
        Assert.Equal(26, MathLib.AdjustByDPI(50, dpi: 192));
        Vector2[] square = [new(0, 0), new(0, 4), new(4, 4), new(4, 0)];
        Assert.Equal((0, 3, 5), (MathLib.DistanceToRectangle(square, new(1, 1)), MathLib.DistanceToRectangle(square, new(7, 2)), MathLib.DistanceToRectangle(square, new(7, 8))));
    }

    [Fact]
    public void Every_curve_goes_from_min_to_max()
    {
        Func<float, float, float, float, float>[] curves =
        [
            Easing.InQuad, Easing.OutQuad, Easing.InCubic, Easing.OutCubic, Easing.InQuart, Easing.OutQuart, Easing.InQuint, Easing.OutQuint,
            Easing.InOutCubic, Easing.InOutQuart, Easing.InOutQuint, (t, total, max, min) => Easing.InOutBack(t, total, max, min, 1),
        ];
        foreach (var curve in curves) Assert.Equal((8, 0), (curve(0, 2, 0, 8), curve(2, 2, 0, 8)));
        foreach (var curve in curves[8..]) Assert.Equal(4, curve(1, 2, 0, 8), 4);
        Assert.Equal((6, 2), (Easing.InQuad(1, 2, 0, 8), Easing.OutQuad(1, 2, 0, 8)));
        Assert.Equal((0, 0.5f, 1), (Easing.InOutQuad(0, 2, 9, 5), Easing.InOutQuad(1, 2, 9, 5), Easing.InOutQuad(2, 2, 9, 5)));
        Assert.True(Easing.InOutBack(0.2f, 2, 8, 0, 1) < 0 && Easing.InOutBack(1.8f, 2, 8, 0, 1) > 8);
    }

    [Fact]
    public void The_clock_deals_the_same_numbers_for_a_minute()
    {
        world.Date = () => new(2026, 3, 2, 9, 5, 3);
        var dealt = new RandomLogic().RandomArray(3, 9, 6);
        Assert.Equal([3, 4, 5, 6, 7, 8], dealt.Order());
        world.Date = () => new(2026, 3, 2, 14, 5, 59);
        Assert.Equal(dealt[..2], new RandomLogic().RandomArray(3, 9, 2));
        Assert.Empty(new RandomLogic().RandomArray(3, 9, 0));
        Assert.False(new RandomLogic().RandomArrayEffect([]));
        Assert.EndsWith("TaskLogic RandomArray Data Null", Assert.Single(world.Journal.Lines).Text);
    }

    [Fact]
    public void Lists_and_maps_pack_into_what_is_read_and_give_defaults()
    {
        List<float> list = [0.5f, 1, -2];
        var map = new Dictionary<int, string> { [3] = "c", [1] = "a" };
        Assert.Equal(("0.5*1*-2", "3:c|1:a", ""), (list.PackList('*'), map.PackMap(':', '|'), new List<int>().PackList('*')));
        Assert.Equal((1, 0, 0), (list.Get(1), list.Get(3), list.Get(-1)));
        Assert.Equal(("a", null, "new"), (map.Get(1), map.Get(2), map.GetValueOrDefault(2, () => "new")));
        Assert.Empty(((Dictionary<int, List<int>>?)null).Get(1)!); // a new list
        Assert.Equal(("a-b+b", "a+b+b"), (StringExtension.ReplaceFirst("a+b+b", "+", "-", 0), StringExtension.ReplaceFirst("a+b+b", "+", "-", 4)));
    }
}
