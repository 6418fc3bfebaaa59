using FiveLanes.Game;

namespace FiveLanes.Races;

/// <summary>How well the player's racer is driven.</summary>
/// <param name="Reaction">Seconds from a decision to the hand's move.</param>
/// <param name="Overlooks">Every how many obstacles one is overlooked; 0: never.</param>
/// <param name="Sight">How far ahead he looks.</param>
/// <param name="GreatStart">Hits it.</param>
/// <param name="Boosts">Presses the speed button when it is charged.</param>
sealed record Habits(string Name, float Reaction, int Overlooks, float Sight, bool GreatStart, bool Boosts = true)
{
    /// <summary>A small child's first race.</summary>
    public static readonly Habits Beginner = new("beginner", 0.9f, 2, 60, false, Boosts: false);

    public static readonly Habits Child = new("child", 0.6f, 4, 80, false);
    public static readonly Habits Master = new("master", 0, 0, 140, true);

    /// <summary>Looks at nothing, see WildDriver.</summary>
    public static readonly Habits Wild = new("wild", 0, 0, 0, true);

    /// <summary>Touches no key.</summary>
    public static readonly Habits Idle = new("idle", 0, 0, 0, false);
}

interface IDriver
{
    /// <summary>How often the speed button was pressed when it was charged.</summary>
    int Boosts { get; }

    /// <summary>Once a tick of the countdown.</summary>
    void Start();

    /// <summary>Once a tick of the race.</summary>
    void Drive();
}

/// <summary>Drives the player's racer with the buttons of the race page: looks at the lanes ahead and heads for the best.</summary>
sealed class Driver : IDriver
{
    /// <summary>Length of a field of the grid in which it plans.</summary>
    const float Field = 6.25f;

    /// <summary>What a racer needs before and behind its middle to pass something.</summary>
    const float RoomBefore = 4.5f, RoomBehind = 3;

    /// <summary>Traffic drives off when the racer is nearer than this.</summary>
    const float TrafficWakes = 90;

    // What things are worth
    const float Crash = -60, Hop = -4, Change = -0.6f, Strip = 5, Bolt = 1.5f, Prize = 1, Coin = 0.4f;

    /// <summary>With less known road ahead than this, it looks whether more has been built.</summary>
    const float KnownAhead = 400;

    /// <summary>Seconds before a low obstacle at which it jumps.</summary>
    const float JumpFrom = 0.35f, JumpTo = 0.15f;

    readonly SEHPlayer racer;
    readonly CMGamePanel page;
    readonly Habits habits;
    readonly Road road;
    readonly List<Thing> things = [];
    readonly float[,] worth;
    Action? pending;
    float pendingIn, known;
    int overlook;

    public int Boosts { get; private set; }

    /// <summary>Something on the road, with its length.</summary>
    sealed record Thing(ItemBase Item, float Along, int Lane, float Length, float Worth, bool Low, float Speed);

    public Driver(CMGamePanel page, Habits habits, Road road, int seed)
    {
        (this.page, racer, this.habits, this.road) = (page, page.pCharacter!, habits, road);
        worth = new float[(int)(habits.Sight / Field), 5];
        overlook = seed;
        LearnRoad();
    }

    /// <summary>What lies on the road beyond the part that it knows.</summary>
    void LearnRoad()
    {
        var found = World.Current.FindAll<ItemBase>().Select(See).OfType<Thing>().Where(thing => thing.Along >= known);
        foreach (var thing in found.OrderBy(thing => (thing.Along, thing.Lane)))
            if (thing.Worth != Crash || habits.Overlooks == 0 || overlook++ % habits.Overlooks != 0) things.Add(thing);
        known = road.Length;
    }

    Thing? See(ItemBase item)
    {
        var (along, right) = road.Find(item.Object.Position);
        if (float.IsNaN(along)) return null;
        var size = item.Object.GetBelow<Volume>()?.Size ?? default;
        var (length, value, speed) = item.type switch
        {
            PropType.Obstacle or PropType.SlideLane => (size.Z, Crash, 0f),
            PropType.CarIntelligent => (size.Z, Crash, float.Parse(item.BaseData)),
            PropType.AccProp => (size.Z, Strip, 0),
            PropType.AddTimeProp => (1, Strip, 0),
            PropType.LightningProp => (1, Bolt, 0),
            PropType.Coin => (1, Coin, 0),
            PropType.Watermelon or PropType.Strawberry or PropType.Banana or PropType.EnForceCoinProp or PropType.Coin_X2 or PropType.ShieldProp or PropType.MagentProp => (1, Prize, 0),
            _ => default,
        };
        return value == 0 ? null : new(item, along, Lane(right), length, value, value == Crash && speed == 0 && size.Y <= 2, speed);
    }

    static int Lane(float right) => Math.Clamp((int)MathF.Round(right / SEHCharacter.Lanes[3]) + 2, 0, 4);

    public void Start()
    {
        if (habits.GreatStart && page.pIsCanClickSpeed) Press(page, "BtnSpeed");
    }

    public void Drive()
    {
        if (TimeManager.timeScale == 0) AnswerGuide();
        if (habits == Habits.Idle) return;
        if (habits.Boosts && Press(page, "CMUIRaceInfo/BtnSpeed")) Boosts++;
        var (along, right) = road.Find(racer.Object.Position);
        if (page.pEGameType == EGameType.Endless && along > known - KnownAhead && road.Extend()) LearnRoad();
        if (pending != null)
        {
            pendingIn -= Clock.TickTime;
            if (pendingIn > 0) return;
            pending();
            pending = null;
        }
        var speed = racer.GetPlayerCurSpeed() * Clock.StepsPerSecond;
        // Off its lane it is still changing.
        if (float.IsNaN(along) || speed < 1 || MathF.Abs(right - SEHCharacter.Lanes[racer.pCurRoadPosID]) > 0.5f) return;
        along += speed * habits.Reaction;
        Look(along, speed);
        var move = Choose(racer.pCurRoadPosID);
        if (move < 0) Do(() => racer.CallLMove(1));
        else if (move > 0) Do(() => racer.CallRMove(1));
        else if (IsLowAhead(along, speed)) Do(racer.CallJump);
    }

    /// <summary>Presses a button of the page, if it is there to be pressed.</summary>
    public static bool Press(UIBoxBase page, string button)
    {
        if (page.Object.Find(button) is not { ActiveInTree: true } at) return false;
        var (taker, press) = (at.Get<UIButton>()!, new PointerEvent(at, default, default));
        ((ITakesPress)taker).OnPress(press);
        ((ITakesRelease)taker).OnRelease(press);
        ((ITakesClick)taker).OnClick(press);
        return true;
    }

    /// <summary>The first race of all stops and asks for a move to each side.</summary>
    public static void AnswerGuide()
    {
        if (CMGuideMamager.Instance.GetGuidePanel() is not { } guide || Press(guide, "Section/Left/BtnLeft")) return;
        Press(guide, "Section/Right/BtnRight");
    }

    void Do(Action action)
    {
        if (habits.Reaction == 0) action();
        else (pending, pendingIn) = (action, habits.Reaction);
    }

    /// <summary>Fills the grid of fields ahead with what they are worth.</summary>
    void Look(float from, float speed)
    {
        Array.Clear(worth);
        var end = from + worth.GetLength(0) * Field;
        foreach (var thing in things)
        {
            if (!thing.Item.Object.ActiveInTree) continue;
            var (begin, length, lane) = (thing.Along, thing.Length, thing.Lane);
            if (thing.Speed > 0)
            {
                // Where the racer will be while it passes the car.
                var (now, side) = road.Find(thing.Item.Object.Position);
                if (float.IsNaN(now) || speed <= thing.Speed + 1) continue;
                var stretched = speed / (speed - thing.Speed);
                var gap = now - from;
                begin = from + MathF.Max(0, gap - TrafficWakes) + MathF.Min(gap, TrafficWakes) * stretched;
                (length, lane) = (length * stretched, Lane(side));
            }
            // Obstacles have their place in their middle, strips at their beginning.
            var (first, last) = thing.Worth == Crash ? (begin - length / 2 - RoomBefore, begin + length / 2 + RoomBehind) : (begin, begin + length);
            if (last < from || first > end) continue;
            for (var field = Math.Max(0, (int)((first - from) / Field)); field < worth.GetLength(0) && from + field * Field < last; field++)
            {
                if (thing.Worth == Crash) worth[field, lane] = thing.Low ? Hop : Crash;
                else if (worth[field, lane] >= 0) worth[field, lane] += thing.Worth;
            }
        }
    }

    /// <summary>The first step of the best way through the grid: -1, 0 or 1.</summary>
    int Choose(int lane)
    {
        Span<float> best = stackalloc float[5], next = stackalloc float[5];
        for (var field = worth.GetLength(0) - 1; field > 0; field--)
        {
            for (var at = 0; at < 5; at++) next[at] = worth[field, at] + Best(best, field, at, out _);
            next.CopyTo(best);
        }
        Best(best, 0, lane, out var move);
        return move;
    }

    /// <summary>To change, both lanes must be free on this field and the next.</summary>
    float Best(Span<float> ahead, int field, int lane, out int move)
    {
        var best = ahead[lane];
        move = 0;
        for (var side = -1; side <= 1; side += 2)
        {
            var to = lane + side;
            if (to is < 0 or > 4) continue;
            var value = ahead[to] + Change + MathF.Min(0, worth[field, to]);
            if (value <= best) continue;
            (best, move) = (value, side);
        }
        return best;
    }

    bool IsLowAhead(float along, float speed)
    {
        foreach (var thing in things)
        {
            var gap = thing.Along - along - thing.Length / 2;
            if (gap > speed * JumpFrom + 2) break;
            if (thing.Low && thing.Lane == racer.pCurRoadPosID && thing.Item.Object.ActiveInTree && gap > speed * JumpTo + 2) return true;
        }
        return false;
    }
}
