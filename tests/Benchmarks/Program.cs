using System.Diagnostics;
using FiveLanes.Desktop;
using FiveLanes.Desktop.Tests;

World.New();
using var window = new GameWindow("Benchmarks");
new Yard().Build();
for (var i = 0; i < 60; i++) { World.Current.Tick(); window.Show(); }
var pictures = int.Parse(args.ElementAtOrDefault(0) ?? "300");
long collections = GC.CollectionCount(0), bytes = GC.GetAllocatedBytesForCurrentThread();
TimeSpan ticking = default, showing = default, worst = default;
var watch = new Stopwatch();
for (var i = 0; i < pictures; i++)
{
    watch.Restart();
    World.Current.Tick();
    ticking += watch.Elapsed;
    watch.Restart();
    window.Show();
    showing += watch.Elapsed;
    if (watch.Elapsed > worst) worst = watch.Elapsed;
}
var pass = World.Current.Drawing.Passes[0];
Console.WriteLine($"tick {ticking.TotalMilliseconds / pictures:f2} ms, picture {showing.TotalMilliseconds / pictures:f2} ms, worst {worst.TotalMilliseconds:f1} ms");
Console.WriteLine($"{pass.Calls.Count} calls, {World.Current.Drawing.Showings.Count} showings, {pass.Calls.Sum(c => c.Count * (c.Mesh?.Indices.Length ?? 0)) / 3} triangles");
Console.WriteLine($"{GC.CollectionCount(0) - collections} collections, {(GC.GetAllocatedBytesForCurrentThread() - bytes) / pictures} bytes a picture");
foreach (var g in pass.Calls.GroupBy(c => (c.Part, c.Mesh?.Name, c.Mesh?.Look)).OrderByDescending(g => g.Sum(c => c.Count * (c.Mesh?.Indices.Length ?? 0))).Take(25))
    Console.WriteLine($"{g.Key} {g.Sum(c => c.Count)} x {g.First().Mesh?.Indices.Length / 3} v {g.First().Mesh?.Vertices.Length} = {g.Sum(c => c.Count * (c.Mesh?.Indices.Length ?? 0)) / 3}");
