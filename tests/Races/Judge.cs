using System.Diagnostics;
using FiveLanes.Game;

namespace FiveLanes.Races;

/// <summary>How a race went.</summary>
sealed record Result(string Name, int Level, Habits Habits)
{
    /// <summary>Of all racers, the player first.</summary>
    public int[] Places = [];
    public float[] Times = [];

    /// <summary>Came in first, or brought enough fruit.</summary>
    public bool Won;

    public int Coins, Fruit, Boosts, Crashes;

    /// <summary>How often the player got another place and kept it for a while.</summary>
    public int PlaceChanges;

    /// <summary>Units from the first to the last racer, on average until the player is in.</summary>
    public float Spread;

    /// <summary>Share of the race in which a rival is beside or near ahead, where a child sees him.</summary>
    public float Company;

    /// <summary>Seconds in which one sees a rival see-through, because he drives in the player or hides him from the camera.</summary>
    public float Covered;

    /// <summary>Units to the farthest rival shortly after the start.</summary>
    public float Farthest;

    /// <summary>Seconds until the speed button is charged for the first time; 0 if it never is.</summary>
    public float FirstBoost;

    /// <summary>Milliseconds and bytes of a tick.</summary>
    public double TickTime, WorstTick, Memory;

    /// <summary>Garbage collections from start to finish, those of other races in the same process included.</summary>
    public int Collections;

    public readonly List<string> Faults = [];
}

/// <summary>Looks at all racers in every tick.</summary>
/// <param name="rest">Seconds that a racer may stand.</param>
sealed class Judge(Result result, Road road, SEHCharacter[] racers, float rest)
{
    const float OffLane = 0.1f, Standing = 1;

    /// <summary>A crash takes at least this part of the speed in one tick.</summary>
    const float CrashLoss = 0.15f;

    /// <summary>Units from the player within which a rival is company.</summary>
    const float NearBehind = 3, NearAhead = 50;

    /// <summary>Distances at which a rival is see-through, and how high his head is: behind the player he may be below the picture.</summary>
    const float CoversBehind = 3, CoversAhead = 13, CoversAside = 2.9f, Head = 2.5f;

    const float ShortlyAfterStart = 3;

    readonly float[] times = new float[racers.Length], stood = new float[racers.Length];
    readonly Stopwatch clock = new();
    readonly long memory = GC.GetAllocatedBytesForCurrentThread();
    readonly int collections = GC.CollectionCount(0), thread = Environment.CurrentManagedThreadId;
    readonly LastingPlace place = new();
    Safety? safety;
    int ticks, racing;
    float speedBefore;

    public float Time => ticks * Clock.TickTime;
    public bool IsOver => Array.TrueForAll(times, time => time > 0);

    public void Tick(World world)
    {
        clock.Restart();
        world.Tick();
        var spent = clock.Elapsed.TotalMilliseconds;
        result.TickTime += spent;
        result.WorstTick = Math.Max(result.WorstTick, spent);
        ticks++;
        for (var i = 0; i < racers.Length; i++)
            if (times[i] == 0) Look(i);
        if (times[0] > 0) return;
        racing++;
        if (place.Look(racers[0].pCurRanking) != 0) result.PlaceChanges++;
        LookAtSpread();
        (safety ??= new(racers, Fault)).Look();
        if (result.FirstBoost == 0 && RCUILogic.Instance.GetGamePanel()!.Object.Find("CMUIRaceInfo/BtnSpeed") is { ActiveInTree: true }) result.FirstBoost = Time;
    }

    void Look(int i)
    {
        var speed = racers[i].GetPlayerCurSpeed() * Clock.StepsPerSecond;
        if (i == 0)
        {
            if (speed < speedBefore * (1 - CrashLoss)) result.Crashes++;
            speedBefore = speed;
        }
        stood[i] = speed < Standing ? stood[i] + Clock.TickTime : 0;
        if (stood[i] > rest && stood[i] < rest + Clock.TickTime) Fault(i, "stands still");
        if (!racers[i].pIsPassGame) return;
        times[i] = Time;
        if (racers[i].IsChangingLane) return;
        var off = road.Find(racers[i].Object.Position).Right - SEHCharacter.Lanes[racers[i].pCurRoadPosID];
        if (!(MathF.Abs(off) < OffLane)) Fault(i, $"is off its lane by {off:f2}");
    }

    /// <summary>A file that is read while driving may stop the picture. Only the first races of a run can tell.</summary>
    public void SeeRead(object asset)
    {
        if (times[0] == 0 && Environment.CurrentManagedThreadId == thread)
            Fault(0, $"waits for {NameOf(asset)}");
    }

    public static string NameOf(object asset) => $"{asset.GetType().Name} {(asset as Texture)?.Name ?? (asset as SceneObject)?.Name}";

    void Fault(int i, string what) => result.Faults.Add(
        $"{result.Name}: {racers[i].m_strPlayerName} on {racers[i].m_strCarName} {what} after {Time:f1} s at {road.Find(racers[i].Object.Position).Along:f0}");

    void LookAtSpread()
    {
        var (first, last) = (float.MinValue, float.MaxValue);
        var (player, side) = road.Find(racers[0].Object.Position);
        var (near, covered) = (false, false);
        foreach (var racer in racers)
        {
            var (along, right) = road.Find(racer.Object.Position);
            if (float.IsNaN(along)) continue;
            (first, last) = (Math.Max(first, along), Math.Min(last, along));
            if (racer == racers[0]) continue;
            if (MathF.Abs(Time - ShortlyAfterStart) < Clock.TickTime / 2) result.Farthest = Math.Max(result.Farthest, MathF.Abs(along - player));
            var covers = player - along is > -CoversBehind and < CoversAhead && MathF.Abs(right - side) < CoversAside;
            covered |= covers && SEHCameraManage.Instance!.pCamera.WorldToScreen(racer.Object.Position + Head * Vector3.UnitY) is { X: > 0 and < 1280, Y: > 0 and < 720, Z: > 0 };
            near |= !covers && along - player is > -NearBehind and < NearAhead;
        }
        if (first > last) result.Spread += first - last;
        if (near) result.Company++;
        if (covered) result.Covered += Clock.TickTime;
    }

    /// <summary>The endless race ends for all when it ends for the player.</summary>
    public void EndAll() => Array.Fill(times, Time);

    public Result Decide(CMGamePanel page)
    {
        for (var i = 0; i < racers.Length; i++)
            if (times[i] == 0) Fault(i, "never finishes");
        result.Places = Array.ConvertAll(racers, racer => racer.pCurRanking);
        if (!result.Places.Order().SequenceEqual(Enumerable.Range(1, racers.Length))) result.Faults.Add($"{result.Name}: places {string.Join(' ', result.Places)}");
        (result.Times, result.Coins, result.Fruit) = (times, RaceTally.Instance.pCoin, RaceTally.Instance.pFruit);
        result.Won = page.pEGameType == EGameType.Fruit ? RaceTally.Instance.pIsFruitPass : result.Places[0] == 1;
        result.Spread /= racing;
        result.Company /= racing;
        result.TickTime /= ticks;
        result.Memory = (double)(GC.GetAllocatedBytesForCurrentThread() - memory) / ticks;
        result.Collections = GC.CollectionCount(0) - collections;
        return result;
    }
}
