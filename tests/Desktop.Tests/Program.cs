using FiveLanes.Desktop;
using FiveLanes.Desktop.Tests;

// dotnet run --project tests/Desktop.Tests [scene]    to look at one by hand
var name = args.FirstOrDefault() ?? nameof(Yard);
if (!Scene.All.TryGetValue(name, out var make))
{
    Console.WriteLine($"Scenes: {string.Join(", ", Scene.All.Keys)}");
    return 1;
}
World.New();
World.Current.Journal.Written += (level, text) => Console.Error.WriteLine($"{level}: {text}");
using var window = new GameWindow(name);
make().Build();
window.Run();
return 0;
