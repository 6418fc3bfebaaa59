namespace FiveLanes.Game;

public sealed partial class CreateSectionManager
{
    /// <summary>Built after a circuit's end, before it begins again.</summary>
    const string AfterCircuit = "99";

    /// <summary>From a circuit's end to its first gas station, the next time round.</summary>
    const int CircuitGap = 600;

    /// <summary>The roads of the circuit, both ends included.</summary>
    readonly List<string> mSuperRoad = [];

    /// <summary>Distances between gas stations, and those within the circuit.</summary>
    readonly List<int> GASStationList = [], GASStationABList = [];

    /// <summary>How far before its road a gas station is announced.</summary>
    static int GASFront => DLGameGlobalData.Instance.roadFrontGASStation;

    static MSRoadData RoadOf(string id) => RoadOf(int.TryParse(id, out var number) ? number : 0);

    /// <summary>A road that is missing from the table counts as a plain one without length.</summary>
    static MSRoadData RoadOf(int id)
    {
        if (MSRoadData.dataMap.TryGetValue(id, out var road)) return road;
        Logger.Error($"{MSRoadData.fileName} has no row {id}");
        return new();
    }

    /// <summary>Puts roads in the places of those ids that stand for several; only once, so that these are built as they are.</summary>
    static List<string> ExpandRoadID(List<string> list) => [.. list.SelectMany(id =>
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

    /// <summary>Measures the ways between gas stations.</summary>
    void CalculateGASRoad(List<string> list)
    {
        int distance = 0, circuit = 0;
        var inCircuit = false;
        foreach (var road in list.Select(RoadOf))
        {
            switch (road.TypeRoad)
            {
                case RoadKind.CircuitStart:
                    (circuit, inCircuit) = (0, true);
                    break;
                case RoadKind.CircuitEnd:
                    if (GASStationABList.Count > 0) GASStationABList[0] += circuit + CircuitGap;
                    inCircuit = false;
                    break;
                case RoadKind.GasStation:
                    GASStationList.Add(distance + GASFront);
                    distance = road.RoadPath - GASFront;
                    if (!inCircuit) break;
                    GASStationABList.Add(circuit + GASFront);
                    circuit = distance;
                    break;
                default:
                    distance += road.RoadPath;
                    if (inCircuit) circuit += road.RoadPath;
                    break;
            }
        }
    }

    /// <summary>
    /// Notes the circuit of a list whose fourth road waits for the start. Two special roads in a row, or one with a length, end the
    /// look.
    /// </summary>
    void CheckRoadIDCorrect(List<string> list)
    {
        const int waiting = 3;
        if (list.Count <= waiting || RoadOf(list[waiting]).TypeRoad != RoadKind.UntilStart) return;
        var inCircuit = false;
        var specials = 0;
        foreach (var id in list)
        {
            if (specials >= 2) return;
            var road = RoadOf(id);
            var isEnd = road.TypeRoad is RoadKind.CircuitStart or RoadKind.CircuitEnd;
            var special = isEnd || road.TypeRoad is RoadKind.Loop or RoadKind.UntilStart or RoadKind.UntilBoss;
            specials = special ? specials + 1 : 0;
            if (road.TypeRoad == RoadKind.UntilStart) continue;
            if (inCircuit || isEnd) mSuperRoad.Add(id);
            if (road.TypeRoad == RoadKind.CircuitEnd) mSuperRoad.Add(AfterCircuit);
            if (special && road.RoadPath != 0) return;
            if (isEnd) inCircuit = road.TypeRoad == RoadKind.CircuitStart;
        }
    }
}
