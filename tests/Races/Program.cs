using System.Collections.Concurrent;
using FiveLanes.Races;

// Races levels 1 and 2 at every difficulty. The arguments, all with a default: number of seeds, levels "10,14", threads
var seeds = int.Parse(args.ElementAtOrDefault(0) ?? "20");
int[] levels = args.ElementAtOrDefault(1) is { } named ? [.. named.Split(',').Select(int.Parse)] : [0, 10, 11, 12, 13, 14, 20, 21, 22, 23, 24];
var threads = int.Parse(args.ElementAtOrDefault(2) ?? $"{Environment.ProcessorCount}");

// What a player owns by the time he gets to a difficulty
Ride[] rides = [new(1101, 16101, 4, 3, 2), new(1101, 16101, 6, 5, 4), new(1101, 17101, 9, 8, 8), new(1101, 17101, 12, 12, 12), new(1101, 12101, 13, 11, 11)];

var saves = Directory.CreateTempSubdirectory("FiveLanes");
var jobs = new ConcurrentQueue<(int Level, int Seed, Habits Habits)>(
    from level in levels from habits in new[] { Habits.Child, Habits.Master } from seed in Enumerable.Range(1, seeds) select (level, seed, habits));
var results = new ConcurrentBag<Result>();
var watch = System.Diagnostics.Stopwatch.StartNew();
var workers = Enumerable.Range(0, threads).Select(number => new Thread(() =>
{
    var stadium = new Stadium(Path.Combine(saves.FullName, $"{number}"));
    while (jobs.TryDequeue(out var job)) results.Add(stadium.Race(job.Level, job.Seed, rides[job.Level % 10], job.Habits));
})).ToList();
workers.ForEach(worker => worker.Start());
workers.ForEach(worker => worker.Join());
saves.Delete(recursive: true);

Console.WriteLine("level driver   won top 3  place  time  last  rivals       coins fruit boosts crashes theirs changes spread");
foreach (var group in results.GroupBy(result => (result.Level, result.Habits)).OrderBy(group => group.Key.Level).ThenBy(group => group.Key.Habits.Name))
{
    var n = group.Count();
    var rivals = group.SelectMany(race => race.Times.Skip(1)).ToList();
    Console.WriteLine($"{group.Key.Level,5} {group.Key.Habits.Name,-7}{100 * group.Count(race => race.Won) / n,4}%{100 * group.Count(race => race.Places[0] is > 0 and < 4) / n,5}%"
        + $"{group.Average(race => race.Places[0]),7:f1}{group.Average(race => race.Times[0]),6:f1}{group.Max(race => race.Times.Max()),6:f1}{rivals.Min(),7:f1}-{rivals.Max():f1}"
        + $"{group.Average(race => race.Coins),7:f0}{group.Average(race => race.Fruit),6:f0}{group.Average(race => race.Boosts),7:f1}{group.Average(race => race.Crashes),8:f1}{group.Average(race => race.RivalCrashes),7:f1}{group.Average(race => race.PlaceChanges),8:f1}{group.Average(race => race.Spread),7:f0}");
}
foreach (var fault in results.SelectMany(race => race.Faults).Order().Take(40)) Console.WriteLine(fault);
Console.WriteLine($"{results.Count} races in {watch.Elapsed.TotalSeconds:f0} s, {results.Sum(race => race.Faults.Count)} faults; a tick {results.Average(race => race.TickTime):f3} ms, at worst {results.Max(race => race.WorstTick):f1} ms, {results.Average(race => race.Memory):f0} bytes"
    + (threads == 1 ? $", {results.Sum(race => race.Collections)} garbage collections" : ""));
