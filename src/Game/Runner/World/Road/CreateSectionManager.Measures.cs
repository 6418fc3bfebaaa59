namespace FiveLanes.Game;

// What can be told about a stage before its first road is built.
public sealed partial class CreateSectionManager
{
    /// <summary>The finish lies in the middle of the last road, and the car's front reaches it first.</summary>
    const int FinishBeforeEnd = 100 + 1;

    /// <summary>Length from the end of a circuit to where it begins again.</summary>
    const int BetweenRounds = 600;

    /// <summary>Length of the way to the finish.</summary>
    public int pFinishPoint { get; private set; }

    /// <summary>How far into its road a fuel station stands.</summary>
    public int GASFront => DLGameGlobalData.Instance.roadFrontGASStation;

    /// <summary>The way to each fuel station from the one before it; each round of a circuit adds those of the next.</summary>
    public List<int> GASStationList { get; } = [];
    /// <summary>The same for the stations of a circuit, from its start.</summary>
    public List<int> GASStationABList { get; } = [];

    /// <summary>Places of the circuit's start and end in the stage's list; 0 without one.</summary>
    public int checkAOrder { get; private set; }
    public int checkBOrder { get; private set; }
    /// <summary>The roads from the one to the other, and the one that closes the circuit.</summary>
    public List<string> mSuperRoad { get; } = [];

    public static int CalculateRoadLength(List<string> list) => list.Sum(id => RoadOf(id).RoadPath);

    /// <summary>Finds the fuel stations.</summary>
    public void CalculateGASRoad(List<string> list)
    {
        GASStationList.Clear();
        GASStationABList.Clear();
        var (way, round, inCircuit) = (0, 0, false);
        foreach (var road in list.Select(RoadOf))
            switch (road.TypeRoad)
            {
                case RoadKind.CircuitStart:
                    (round, inCircuit) = (0, true);
                    break;
                case RoadKind.CircuitEnd:
                    if (GASStationABList.Count > 0) GASStationABList[0] += round + BetweenRounds;
                    inCircuit = false;
                    break;
                case RoadKind.GasStation:
                    GASStationList.Add(way + GASFront);
                    if (inCircuit) GASStationABList.Add(round + GASFront);
                    way = round = road.RoadPath - GASFront;
                    break;
                default:
                    way += road.RoadPath;
                    round += road.RoadPath;
                    break;
            }
    }

    /// <summary>
    /// Finds the circuit. It is set up well when the fourth road waits for the start, marks have no length of their own, no two
    /// roads with a rule follow each other, and its start comes before its end.
    /// </summary>
    public bool CheckRoadIDCorrect(List<string> list)
    {
        const int start = 3;
        checkAOrder = checkBOrder = 0;
        mSuperRoad.Clear();
        if (list.Count <= start || RoadOf(list[start]).TypeRoad != RoadKind.UntilStart) return false;
        var (rules, inCircuit) = (0, false);
        for (var i = 0; i < list.Count; i++)
        {
            if (rules > 1) return false;
            var road = RoadOf(list[i]);
            if (road.TypeRoad == RoadKind.CircuitStart) (checkAOrder, inCircuit) = (i, true);
            if (road.TypeRoad == RoadKind.CircuitEnd)
            {
                (checkBOrder, inCircuit) = (i, false);
                mSuperRoad.AddRange([list[i], AfterCircuit]);
            }
            else if (inCircuit && road.TypeRoad != RoadKind.UntilStart) mSuperRoad.Add(list[i]);
            if (road.TypeRoad is < RoadKind.Loop or > RoadKind.CircuitEnd)
            {
                rules = 0;
                continue;
            }
            rules++;
            if (road.TypeRoad != RoadKind.UntilStart && road.RoadPath != 0) return false;
        }
        return checkAOrder == 0 || checkBOrder == 0 || checkAOrder <= checkBOrder;
    }
}
