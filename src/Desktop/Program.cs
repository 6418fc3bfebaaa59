using FiveLanes.Desktop;
using FiveLanes.Engine;
using FiveLanes.Game;

var world = World.New(saves: GameProgram.SaveFolder);
world.Journal.Written += (level, text) => Console.Error.WriteLine($"{level}: {text}");
using var window = new GameWindow("FiveLanes");
GameProgram.Start();
window.Focused += GameProgram.Focus;
window.Run();
GameProgram.Quit();
