using FiveLanes.Desktop;
using FiveLanes.Engine;

World.New(saves: null);
using var window = new GameWindow("FiveLanes");
window.Run();
