using FiveLanes.Desktop;
using FiveLanes.Desktop.Tests;

World.New();
using var window = new GameWindow("Yard");
new Yard().Build();
window.Run();
