using FiveLanes.Desktop;
using FiveLanes.Desktop.Tests;
using FiveLanes.Game;

var name = args.FirstOrDefault() ?? nameof(Yard);
World.New().Journal.Written += (level, text) => Console.Error.WriteLine($"{level}: {text}");
var isScene = Scene.All.TryGetValue(name, out var make);
var isPage = typeof(GameProgram).Assembly.GetType($"FiveLanes.Game.{name}") is { IsAbstract: false } type && type.IsSubclassOf(typeof(UIBoxBase));
var asksHelp = args is ["tour"] or [.., "help"];
if (asksHelp || (name != "tour" && !isScene && !isPage))
{
    Console.WriteLine($"""
        dotnet run --project tests/Desktop.Tests ...
        NAME                 a scene to try by hand: {string.Join(", ", Scene.All.Keys)},
                             or any page of the game, such as {nameof(CMShopPanel)}
        tour FOLDER STEP...  the game plays by itself, faster than time, and keeps pictures. Steps, each in quotes:
        {Tour.Steps}
        """);
    return asksHelp ? 0 : 1;
}
using var window = new GameWindow(name);
if (isScene) make!().Build();
else if (isPage)
{
    var game = new Tour(window);
    game.Start();
    game.Do("open", name);
}
else
{
    try { new Tour(window, args[1]).Play(args[2..]); }
    catch (ArgumentException wrong)
    {
        Console.Error.WriteLine(wrong.Message);
        return 1;
    }
    return 0;
}
window.Run();
return 0;
