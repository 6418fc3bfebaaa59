using FiveLanes.Desktop;
using FiveLanes.Desktop.Tests;
World.New();
using var window = new GameWindow("Benchmarks");
Scene.All[args[0]]().Build();
for (var i = 0; i < 200; i++) { World.Current.Tick(); window.Show(); }
long a=0,b=0,c=0;
for (var i = 0; i < 100; i++) {
 var x=GC.GetAllocatedBytesForCurrentThread(); World.Current.Tick();
 var y=GC.GetAllocatedBytesForCurrentThread(); World.Current.Drawing.Fill();
 var z=GC.GetAllocatedBytesForCurrentThread(); window.Show();
 a+=y-x;b+=z-y;c+=GC.GetAllocatedBytesForCurrentThread()-z;
}
Console.WriteLine($"tick {a/100} fill {b/100} show {c/100}");
