namespace FiveLanes.Game;

// Which road comes next.
public sealed partial class CreateSectionManager
{
    /// <summary>Closes a circuit from its second round on.</summary>
    const string AfterCircuit = "99";

    static MSRoadData RoadOf(string id) => RoadOf(int.TryParse(id, out var number) ? number : 0);

    /// <summary>A road that is missing from the table counts as a plain one without length.</summary>
    static MSRoadData RoadOf(int id)
    {
        if (MSRoadData.dataMap.TryGetValue(id, out var road)) return road;
        Logger.Error($"{MSRoadData.fileName} has no row {id}");
        return new();
    }

    /// <summary>Replaces ids that stand for several roads by those roads; only once, the results are taken as they are.</summary>
    public static List<string> ExpandRoadID(List<string> list) => [.. list.SelectMany(id =>
    {
        var road = RoadOf(id);
        return road.TypeRoad switch
        {
            RoadKind.Random => Some(road),
            RoadKind.Group => Group(road) is var group ? Enumerable.Range(group.RandomMin, group.RandomMax - group.RandomMin + 1) : [],
            RoadKind.RandomOfGroup => Some(Group(road)),
            _ => null,
        } is { } roads ? roads.Select(number => number.ToString()) : [id];
    })];

    static IEnumerable<int> Some(MSRoadData of) => Enumerable.Range(0, of.CycleTime).Select(_ => Any(of)).ToArray();
    static MSRoadData Group(MSRoadData of) => RoadOf(Any(of));
    static int Any(MSRoadData of) => RandomHelper.GetRandom(of.RandomMin, of.RandomMax + 1);

    /// <summary>The roads to build, one by one.</summary>
    IEnumerable<string> Roads(List<string> list)
    {
        var (circuit, rounds) = (-1, 0);
        for (var i = 0; i < list.Count; i++)
        {
            var road = RoadOf(list[i]);
            switch (road.TypeRoad)
            {
                case RoadKind.Loop:
                    while (true) yield return list[i];
                case RoadKind.UntilStart when rounds > 0: break; // there is only one start
                case RoadKind.UntilStart or RoadKind.UntilBoss:
                    // Each repetition moves the end of the stage on.
                    for (var length = 0; !mSigns.Remove(road.TypeRoad); length = road.RoadPath)
                    {
                        pEndPoint += length * Vector3.UnitZ;
                        yield return list[i];
                    }
                    break;
                case RoadKind.CircuitStart:
                    circuit = i;
                    GASStationList.AddRange(GASStationABList);
                    break;
                case RoadKind.CircuitEnd:
                    if (circuit < 0) break;
                    yield return rounds++ == 0 && i + 1 < list.Count ? list[i + 1] : AfterCircuit;
                    i = circuit - 1;
                    break;
                default:
                    yield return list[i];
                    break;
            }
        }
    }
}
