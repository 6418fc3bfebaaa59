using System.Diagnostics;
using FiveLanes.Game;
using FiveLanes.Kills;
using FiveLanes.Races;

// Plays with the player's money at random while the program quits or is killed, again and again: money plus goods must always add up.
// Arguments, all with a default: number of kills, threads
Customer[] customers = [new RacingCustomer(), new RunnerCustomer()];
if (args is ["play", var home, var luck])
{
    Play(home, new(int.Parse(luck)));
    return;
}

const int KillsEach = 25, LongestLife = 1500; // of one player; milliseconds
var players = Words.Number(args.ElementAtOrDefault(0) ?? "500", "kills", KillsEach) / KillsEach;
var threads = Words.Number(args.ElementAtOrDefault(1) ?? "3", "threads", 1);
var saves = Directory.CreateTempSubdirectory("FiveLanes");
var (faults, steps) = (0, 0);
Parallel.For(0, players, new() { MaxDegreeOfParallelism = threads }, player =>
{
    var chance = new Random(player);
    var folder = Path.Combine(saves.FullName, $"{player}");
    World.New(saves: folder);
    foreach (var customer in customers) customer.Begin();
    var start = Worth(folder);
    for (var kill = 0; kill < KillsEach; kill++)
    {
        using var game = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, ["play", folder, $"{chance.Next()}"]) { RedirectStandardOutput = true })!;
        game.StandardOutput.ReadLine();
        game.WaitForExit(chance.Next(LongestLife));
        game.Kill();
        Interlocked.Add(ref steps, game.StandardOutput.ReadToEnd().Length);
        var now = Worth(folder);
        if (now == start) continue;
        Interlocked.Increment(ref faults);
        Console.WriteLine($"player {player}, kill {kill}: {start} became {now}");
        start = now;
    }
});
saves.Delete(recursive: true);
Console.WriteLine($"{players * KillsEach} kills, {steps} steps, {faults} faults");
Environment.ExitCode = Math.Min(faults, 1);

string Worth(string folder)
{
    World.New(saves: folder);
    return string.Join(", ", customers.Select(customer => customer.Worth()));
}

void Play(string folder, Random chance)
{
    var world = World.New(saves: folder);
    world.SavesBehind = true;
    GameProgram.Start();
    // Every start is on a later day than the one before.
    var today = DataCenter.Instance.PlayerData.DLDailyTime;
    if (today > world.Date()) world.Date = () => today;
    while (GameStateManager.Instance.pCurrentGS is not GSMain || GameSceneManager.Instance.IsLoading) world.Tick();
    Console.WriteLine("plays");
    while (chance.Next(60) > 0)
    {
        chance.GetItems(customers, 1)[0].Act(chance);
        world.Tick();
        Console.Write(".");
    }
    GameProgram.Quit();
}
