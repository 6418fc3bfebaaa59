using System.Diagnostics;
using FiveLanes.Desktop;
using FiveLanes.Desktop.Tests;

World.New();
using var window = new GameWindow("Benchmarks");
new Yard().Build();
for (var i = 0; i < 60; i++) { World.Current.Tick(); window.Show(); }
var ways = args.Select(int.Parse).ToArray();
var times = ways.Select(_ => new List<double>()).ToArray();
var cpu = new double[ways.Length];
var triangles = new long[ways.Length];
var watch = new Stopwatch();
for (var i = 0; i < 30; i++)
    for (var w = 0; w < ways.Length; w++)
    {
        _ = ways[w];
        for (var k = 0; k < 10; k++)
        {
            World.Current.Tick();
            var used = Process.GetCurrentProcess().TotalProcessorTime;
            watch.Restart();
            window.Show();
            if (k > 0) times[w].Add(watch.Elapsed.TotalMilliseconds);
            if (k > 0) cpu[w] += (Process.GetCurrentProcess().TotalProcessorTime - used).TotalMilliseconds;
            triangles[w] = World.Current.Drawing.Passes[0].Calls.Sum(c => c.Count * (c.Mesh?.Indices.Length ?? 0)) / 3;
        }
    }
for (var w = 0; w < ways.Length; w++)
{
    times[w].Sort();
    Console.WriteLine($"way {ways[w]}: best {times[w][0]:f1}, 10% {times[w][times[w].Count / 10]:f1}, median {times[w][times[w].Count / 2]:f1}, cpu {cpu[w] / times[w].Count:f1} ms  {triangles[w]} triangles");
}
