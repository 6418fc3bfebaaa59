using FiveLanes.Desktop;
using FiveLanes.Engine;
using FiveLanes.Game;

var world = World.New(saves: GameProgram.SaveFolder);
world.Journal.Written += (level, text) => Console.Error.WriteLine($"{level}: {text}");
using var window = new GameWindow("FiveLanes");
GameProgram.Start();
Compiling.Start(typeof(World).Assembly, typeof(GameProgram).Assembly, typeof(GameWindow).Assembly);
window.Focused += GameProgram.Focus;
window.Run();
GameProgram.Quit();
