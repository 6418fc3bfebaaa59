using FiveLanes.Desktop;
using FiveLanes.Desktop.Tests;

// dotnet run --project tests/Desktop.Tests [widgets]
World.New();
using var window = new GameWindow("Yard");
Scene scene = args is ["widgets"] ? new Widgets() : new Yard();
scene.Build();
window.Run();
