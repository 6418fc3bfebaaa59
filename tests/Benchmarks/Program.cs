using System.Diagnostics;
using FiveLanes.Desktop;
using FiveLanes.Desktop.Tests;
using FiveLanes.Engine;
using FiveLanes.Game;
using FiveLanes.Races;

// dotnet run -c Release --project tests/Benchmarks [seconds]
// The figures of the goals, on a machine without a graphics card: the loading page within 2 s; a race's picture within 6 ms for
// half of them and 8 ms for nine of ten, in a boost within 10; none of a whole race above 25 ms, no garbage collection in it; a
// tick within 1 ms. Other work on the machine makes them worse, never better: trust the best. "taskset -c 0-3" shows how an old
// computer with four cores does.

var seconds = Words.Number(args.FirstOrDefault() ?? "60", "seconds", 1);
Start();
Play(nameof(Yard), seconds);
Play(nameof(Race), seconds);
Play(nameof(Race), seconds, "in a boost", () => { if (Player is { } player && !player.IsSpeedUp()) player.CallClickSpeedUp(); });
PlayWhole();

static void Start()
{
    var world = World.New();
    using var window = new GameWindow("Benchmarks");
    GameProgram.Start();
    while (world.Drawing.Passes.All(pass => pass.Calls.Count == 0)) window.ShowNext();
#pragma warning disable RS0030 // The time since the process began.
    Console.WriteLine($"loading page after {(DateTime.Now - Process.GetCurrentProcess().StartTime).TotalSeconds:f2} s");
#pragma warning restore RS0030
}

static void Play(string name, int seconds, string how = "", Action? before = null)
{
    var world = World.New();
    using var window = new GameWindow("Benchmarks");
    Scene.All[name]().Build();
    for (var i = 0; i < 5 * Clock.TicksPerSecond; i++) { before?.Invoke(); world.Tick(); window.Show(); }

    int pictures = seconds * Clock.TicksPerSecond, collections = GC.CollectionCount(0);
    List<double> ticks = new(pictures), shown = new(pictures);
    Action tick = world.Tick, show = window.Show;
    long triangles = 0, calls = 0, bytes = GC.GetAllocatedBytesForCurrentThread();
    for (var i = 0; i < pictures; i++)
    {
        before?.Invoke();
        ticks.Add(Time(tick));
        shown.Add(Time(show));
        foreach (var pass in world.Drawing.Passes)
            foreach (var call in pass.Calls)
            {
                calls++;
                triangles += call.Mesh == null ? call.Quads!.Count * 2 : call.Mesh.Indices.Length / 3 * call.Count;
            }
    }
    bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
    Console.WriteLine($"{name} {how}: {triangles / pictures} triangles in {calls / pictures} calls; "
        + $"{GC.CollectionCount(0) - collections} garbage collections in {seconds} s, {bytes / pictures} bytes a picture");
    Print("tick", ticks);
    Print("picture", shown);
}

// From the menu into a race, as a player sees it, and to the result, with a driver without mistakes.
static void PlayWhole()
{
    // Nothing has been read yet, as after a start.
    var world = World.New(new(AssetStore.Shared.Folder));
    using var window = new GameWindow("Benchmarks");
    Action show = window.Show;
    GameProgram.Start();
    Until(() => GameStateManager.Instance.pCurrentGS is GSMain && !GameSceneManager.Instance.IsLoading);
    (RCPlayerData.Instance.pIsFinishGuide, RCPlayerData.Instance.pCurUniqueLevelID) = (true, 1);
    GameStateManager.Instance.ChangeGS<GSDCar>();
    Measure("Way into a race", () => SEHGameBeginManage.Instance != null && !GameSceneManager.Instance.IsLoading);
    foreach (var shop in world.FindAll<CMGameBuyPanel>()) shop.Hide();
    var page = RCUILogic.Instance.GetGamePanel()!;
    var driver = new Driver(page, Habits.Master, new Road(world), seed: 1);
    Measure("A whole race", () =>
    {
        if (SEHGameBeginManage.Instance != null) driver.Start();
        else if (!page.pCharacter!.pIsPassGame) driver.Drive();
        return UIManager.Instance.IsShown<CMVictoryPanel>();
    });

    void Until(Func<bool> reached)
    {
        while (!reached())
        {
            world.Tick();
            window.Show();
        }
    }

    void Measure(string what, Func<bool> reached)
    {
        const double slow = 25;
        List<double> shown = new(200 * Clock.TicksPerSecond);
        List<string> slowest = [];
        var collections = GC.CollectionCount(0);
        while (!reached())
        {
            var bytes = GC.GetAllocatedBytesForCurrentThread();
            var tick = Time(world.Tick);
            shown.Add(tick + Time(show));
            if (shown[^1] > slow)
                slowest.Add($"{shown.Count / (float)Clock.TicksPerSecond:f1} s: {shown[^1]:f0} ms, its tick {tick:f0}, {(GC.GetAllocatedBytesForCurrentThread() - bytes) / 1000} kB");
        }
        Console.WriteLine($"{what}: {GC.CollectionCount(0) - collections} garbage collections, {slowest.Count} pictures above {slow} ms");
        Print("both", shown);
        foreach (var one in slowest.Take(20)) Console.WriteLine($"    {one}");
    }
}

static double Time(Action work)
{
    var start = Stopwatch.GetTimestamp();
    work();
    return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
}

static void Print(string what, List<double> times)
{
    times.Sort();
    Console.WriteLine($"  {what,-8} best {times[0]:f2}, half within {times[times.Count / 2]:f2}, nine of ten within {times[times.Count * 9 / 10]:f2}, worst {times[^1]:f1} ms");
}

partial class Program
{
    static SEHPlayer? Player => SEHCharacterManager.Instance.pPlayer;
}
