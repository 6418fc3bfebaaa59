using System.Diagnostics;
using FiveLanes.Desktop;
using FiveLanes.Desktop.Tests;
using FiveLanes.Engine;
using FiveLanes.Game;

// dotnet run -c Release --project tests/Benchmarks [seconds]
// The figures of the goals: the loading page within 2 s; a race's picture within 16 ms and its tick within 1 ms, without a
// garbage collection. Other work on the machine makes them worse, never better: trust the best.

var seconds = int.Parse(args.FirstOrDefault() ?? "60");
Start();
foreach (var name in (string[])[nameof(Yard), nameof(Race)]) Play(name, seconds);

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

static void Play(string name, int seconds)
{
    var world = World.New();
    using var window = new GameWindow("Benchmarks");
    Scene.All[name]().Build();
    for (var i = 0; i < 5 * Clock.TicksPerSecond; i++) { world.Tick(); window.Show(); }

    int pictures = seconds * Clock.TicksPerSecond, collections = GC.CollectionCount(0);
    List<double> ticks = new(pictures), shown = new(pictures);
    Action tick = world.Tick, show = window.Show;
    long triangles = 0, calls = 0, bytes = GC.GetAllocatedBytesForCurrentThread();
    for (var i = 0; i < pictures; i++)
    {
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
    Console.WriteLine($"{name}: {triangles / pictures} triangles in {calls / pictures} calls; "
        + $"{GC.CollectionCount(0) - collections} garbage collections in {seconds} s, {bytes / pictures} bytes a picture");
    Print("tick", ticks);
    Print("picture", shown);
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
