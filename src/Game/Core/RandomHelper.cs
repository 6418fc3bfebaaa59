namespace FiveLanes.Game;

/// <summary>The one door to chance. A world starts with seed 0; the game seeds it once at start, by its date.</summary>
public static class RandomHelper
{
    /// <summary>After this many tries all numbers are taken to be excluded.</summary>
    const int SAFECOUNT = 50;

    sealed class State
    {
        public Random Random = new(0);

        // The cycle without repeats: the range it draws from, and what is left of it.
        public (int From, int To, int Count) Cycle;
        public int Dealt;
        public readonly List<int> Left = [];

        public List<int> OrderList = [];
        public int OrderCount = 1;
    }

    static State Now => World.Current.Single(static () => new State());

    /// <summary>Takes the seed from the settings, or else from the clock.</summary>
    public static void InitRandom() => InitRandom(Settings.Number("RandomSeed") ?? World.Current.Date().Millisecond);

    /// <summary>The same seed gives the same numbers, whatever was drawn before.</summary>
    public static void InitRandom(int seed) => (Now.Random, Now.Cycle) = (new(seed), default);

    /// <summary>0 to range − 1.</summary>
    public static int GetRandom(int range) => GetRandom(0, range);

    /// <summary>from to to − 1.</summary>
    public static int GetRandom(int from, int to) => Now.Random.Next(from, to);

    /// <summary>Both ends are possible.</summary>
    public static float GetRandom(float minVal, float maxVal) =>
        (float)(minVal + (maxVal - (double)minVal) * Now.Random.Next() / (int.MaxValue - 1));

    /// <summary>from to to − 1, none twice within Count draws. Another range or count starts again.</summary>
    public static int GetRandom(int from, int to, int Count)
    {
        if (Count <= 0 || to <= from) return from;
        var now = Now;
        if (now.Cycle != (from, to, Count) || now.Dealt == Count || now.Left.Count == 0)
        {
            now.Cycle = (from, to, Count);
            now.Dealt = 0;
            now.Left.Clear();
            now.Left.AddRange(Enumerable.Range(from, to - from));
        }
        now.Dealt++;
        return Take(now.Left);
    }

    /// <summary>from to to, both included, but for the excluded; 0 when none is found.</summary>
    public static int GetRandom(int from, int to, List<int> excludeList)
    {
        for (var draw = 0; draw <= SAFECOUNT; draw++)
            if (GetRandom(from, to + 1) is var value && !excludeList.Contains(value)) return value;
        Log.Error("safeCount");
        return 0;
    }

    /// <summary>min to max, both included, but for the excluded; 0 when none is left.</summary>
    public static int RandomSpecialInt(int min, int max, List<int> notInclude)
    {
        var left = Enumerable.Range(min, Math.Max(0, max - min + 1)).Except(notInclude).ToList();
        return left.Count == 0 ? 0 : Pick(left);
    }

    /// <summary>A random index, each as often as its weight says; -1 when all weights are 0.</summary>
    public static int GetWeighted(IReadOnlyList<int> weights)
    {
        var left = GetRandom(Math.Max(1, weights.Sum()));
        for (var i = 0; i < weights.Count; left -= weights[i++])
            if (left < weights[i]) return i;
        return -1;
    }

    public static string GetRandom(List<string> strlist, string except) => Pick(strlist.FindAll(item => item != except));

    /// <summary>From a list of two or fewer it takes the first, even an excluded one.</summary>
    public static string GetRandom(List<string> strlist, string except1, string except2) =>
        strlist.Count <= 2 ? strlist[0] : Pick(strlist.FindAll(item => item != except1 && item != except2));

    /// <summary>Count items from different places of the list, in random order.</summary>
    public static List<int> GetRandomList(List<int> originalList, int Count) => RandomArray([.. originalList], Count);

    /// <summary>Takes up to count items out of the caller's list.</summary>
    public static List<string> GetRandomList(List<string> strList, int count) => Take(strList, count);

    /// <summary>Takes up to count items out of the caller's list.</summary>
    public static List<int> RandomArray(List<int> list, int count) => Take(list, count);

    /// <summary>The keys of the count largest values, largest first.</summary>
    public static List<int> Sorting(Dictionary<int, int> ScoreDic, int count) =>
        [.. ScoreDic.OrderByDescending(score => score.Value).Take(count).Select(score => score.Key)];

    /// <summary>Sets the list that <see cref="GetNextOrderList"/> goes round, beginning with its second item.</summary>
    public static void OrderListClear(List<int> orderList) => (Now.OrderList, Now.OrderCount) = (orderList, 1);

    public static int GetNextOrderList()
    {
        var now = Now;
        if (now.OrderCount >= now.OrderList.Count) now.OrderCount = 0;
        return now.OrderList[now.OrderCount++];
    }

    static T Pick<T>(List<T> list) => list[GetRandom(list.Count)];

    static T Take<T>(List<T> list)
    {
        var at = GetRandom(list.Count);
        var taken = list[at];
        list.RemoveAt(at);
        return taken;
    }

    static List<T> Take<T>(List<T> list, int count)
    {
        var taken = new List<T>();
        while (taken.Count < count && list.Count > 0) taken.Add(Take(list));
        return taken;
    }
}
