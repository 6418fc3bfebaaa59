namespace FiveLanes.Game.Tests;

/// <summary>What pages are built with: places, springs, lists and pools.</summary>
public class UIToolTests
{
    public UIToolTests() => World.New();

    static Rect Area(Vector2 size, SceneObject? parent = null)
    {
        var rect = new SceneObject("area", parent).Add<Rect>();
        rect.Size = size;
        return rect;
    }

    [Fact]
    public void Switching_on_takes_the_children_along_if_all_are_off()
    {
        var top = new SceneObject("top");
        SceneObject first = new("first", top), second = new("second", top), below = new("below", first);
        foreach (var thing in (SceneObject[])[top, first, second, below]) thing.SetActive(false);
        Tools.SetActive(top, true);
        Assert.True(below.ActiveInTree && second.ActiveInTree);
        Tools.SetActive(top, false);
        second.SetActive(false);
        Tools.SetActive(top, true);
        Assert.False(second.Active);
    }

    [Fact]
    public void Springs_cover_a_share_of_the_way_and_never_swing_over()
    {
        Assert.Equal(0.9934f, UIMath.SpringLerp(10, 0.5f), 0.0001f);
        Assert.Equal(UIMath.SpringLerp(3, 1), UIMath.SpringLerp(3, 2));
        foreach (var strength in (float[])[0, 10, 1000, 2000])
        {
            var speed = new Vector3(100, 0, 0);
            var way = UIMath.SpringDampen(ref speed, strength, 0.02f);
            Assert.InRange(way.X, 0, 100 * 0.02f * 60);
            Assert.InRange(speed.X, 0, 100);
        }
    }

    [Theory]
    [InlineData(-1, 4, 3, 0)]
    [InlineData(9, 4, 1, 3)]
    [InlineData(5, 0, 0, -1)]
    public void Indices_go_round_or_stop(int index, int count, int round, int stop) =>
        Assert.Equal((round, stop), (UIMath.RepeatIndex(index, count), UIMath.ClampIndex(index, count)));

    [Fact]
    public void An_area_is_brought_back_into_another()
    {
        var frame = Area(new(400, 300));
        var card = Area(new(100, 100), frame.Object);
        Assert.False(Tools.ConstrainTargetToOther(card, frame, false));
        Assert.Null(card.Object.Get<SpringPosition>());
        card.Pos = new(500, 20);
        Assert.True(Tools.ConstrainTargetToOther(card, frame, false));
        World.Current.Run(2);
        Assert.Equal((new Vector2(150, 20), false), (card.Pos, card.Object.Get<SpringPosition>()!.Enabled));
    }

    [Fact]
    public void A_spring_tells_by_name_that_it_has_arrived()
    {
        var heard = new SceneObject("listener").Add<Listener>();
        var spring = SpringPosition.Begin(new("thing"), new(3, 0, 0), 20);
        (spring.eventReceiver, spring.callWhenFinished) = (heard.Object, "Arrived");
        World.Current.Run(2);
        Assert.Equal((spring, 1, null), (heard.From, heard.Times, SpringPosition.current));
    }

    sealed class Listener : Component
    {
        public SpringPosition? From;
        public int Times;

        void Arrived(SpringPosition spring) => (From, Times) = (spring, Times + 1);
    }

    [Fact]
    public void Corners_stay_where_they_are_when_an_area_grows()
    {
        var card = Area(new(100, 50), Area(new(400, 300)).Object);
        (card.Pivot, card.Pos) = (new(0.2f, 0.7f), new(10, 10));
        var corner = Tools.GetRectTransformPixelPos(card);
        Tools.SetRectTransformPixelWidth(card, 300);
        Tools.SetRectTransformPixelHeight(card, 80);
        Assert.Equal((new Vector2(300, 80), corner), (Tools.GetRectTransformPixelSize(card), Tools.GetRectTransformPixelPos(card)));
        Tools.SetWorldInterPosition(card, RTInterPos.RightTop, new(7, 8));
        Assert.Equal(new Vector2(7, 8), Tools.GetWorldInterPosition(card, RTInterPos.RightTop));
    }

    [Theory]
    [InlineData("LT", -20, 15)]
    [InlineData("LM", -20, -10)]
    [InlineData("LB", -20, -35)]
    [InlineData("CT", 30, 15)]
    [InlineData("CM", 30, -10)]
    [InlineData("CB", 30, -35)]
    [InlineData("RT", 80, 15)]
    [InlineData("RM", 80, -10)]
    [InlineData("RB", 80, -35)]
    public void Each_of_nine_points_can_be_asked_for_and_put_somewhere(string point, float x, float y)
    {
        var card = Area(new(100, 50));
        card.Pivot = new(0.2f, 0.7f);
        Vector2 from = Get(), pivot = Tools.GetWorldPosition(card);
        Assert.Equal(new(x, y), Vector2.Round(from - pivot));
        typeof(Tools).GetMethod("SetWorldPosition_" + point)!.Invoke(null, [card, new Vector2(7, 8)]);
        Assert.Equal(new(7, 8), Vector2.Round(Get()));

        Vector2 Get() => (Vector2)typeof(Tools).GetMethod("GetWorldPosition_" + point)!.Invoke(null, [card])!;
    }

    [Fact]
    public void An_outline_is_drawn_on_four_sides_and_is_no_plain_shadow()
    {
        Tools.CreateNewCamera_Camera();
        var root = Tools.CreateNewCanvas_Camera();
        var card = Area(new(100, 50), root).Object;
        card.Layer = Tools.UILayer;
        card.Add<Picture>().Path = "Image/Common/plain";
        var plain = Drawn();
        var outline = Tools.GetEffectOutline(card, createIfNull: true);
        Assert.Equal(5 * plain, Drawn());
        Assert.Null(Tools.GetEffectShadow(card, createIfNull: false));
        Assert.NotSame(outline, Tools.GetEffectShadow(card, createIfNull: true));
        Assert.Equal(6 * plain, Drawn());

        static int Drawn()
        {
            World.Current.Tick();
            World.Current.Drawing.Fill();
            return World.Current.Drawing.Passes[0].Calls.Sum(call => call.Quads!.Count);
        }
    }

    [Fact]
    public void The_open_list_keeps_its_store_and_order()
    {
        var list = new BetterList<string>();
        for (var i = 0; i < 33; i++) list.Add($"{i}");
        Assert.Equal((33, 64), (list.size, list.buffer!.Length));
        list.Clear();
        Assert.Equal(("0", false), (list.buffer[0], list.Contains("0")));
        foreach (var (index, item) in ((int, string)[])[(-1, "bb"), (9, "a"), (0, "cc"), (1, "d")]) list.Insert(index, item);
        Assert.Equal(["cc", "d", "bb", "a"], list);
        list.Sort((a, b) => a.Length - b.Length);
        Assert.Equal(["d", "a", "cc", "bb"], list);
        Assert.True(list.Remove("a") && !list.Remove("a"));
        Assert.Equal("bb", list.Pop());
        Assert.Equal(2, list.ToArray()!.Length);
        Assert.Same(list.buffer, list.ToArray());
        list.Release();
        Assert.Null(list.ToArray());
    }

    [Fact]
    public void A_pool_hands_out_again_what_came_back_once()
    {
        var pool = new ObjectPool<List<int>>(null, static list => list.Clear());
        var list = pool.Get();
        list.Add(1);
        pool.Release(list);
        pool.Release(list);
        Assert.Equal((1, 0, 1), (pool.countAll, pool.countActive, pool.countInactive));
        Assert.Same(list, pool.Get());
        Assert.Empty(list);
        Assert.NotSame(list, pool.Get());
    }

    [Fact]
    public void Models_and_particles_can_move_on_in_a_pause()
    {
        var hare = World.Current.Assets.Template("Prefabs/Characters/1101_UI")!.Copy();
        var stream = hare.Add<Particles>();
        (stream.Rate, stream.Life) = (10, [100]);
        var mover = hare.Add<UnscaledTimeAnimation>();
        (mover.mAnim, mover.mAnimName) = (hare.Get<Animator>(), "ShowIdle");
        World.Current.Run(2.5f);
        Assert.Equal(25, stream.Count, 2f);
        TimeManager.Instance.GamePause();
        World.Current.Run(2.5f);
        Assert.Equal(50, stream.Count, 2f);
        Assert.Equal(2, mover.mAnim!.NormalizedTime, 0.02f);
    }
}
