namespace FiveLanes.Game;

/// <summary>Remembers which things of a section are still there.</summary>
public sealed class SectionDetail
{
    readonly List<int> mDetailsList = [], mDeactivityList = [];

    public string pSectionID { get; set; } = "";
    /// <summary>All its things are known.</summary>
    public bool pIsInit { get; private set; }
    public int TotalCount => mDetailsList.Count;
    public int DeactivityCount => mDeactivityList.Count;

    public void InitFinish() => pIsInit = true;
    public void AddDetails(int id) => mDetailsList.Add(id);

    public void AddDeactivity(int id)
    {
        if (IsActivity(id)) mDeactivityList.Add(id);
    }

    public bool IsActivity(int id) => !mDeactivityList.Contains(id);
}

/// <summary>The details of a run's sections; the run's end clears them.</summary>
public sealed class SectionDetailsCache : SingletonNoMono<SectionDetailsCache>
{
    readonly Dictionary<string, SectionDetail> mDictCacheGroup = [];

    /// <summary>Made when first asked for.</summary>
    public SectionDetail GetDetails(string sectionID)
    {
        if (!mDictCacheGroup.TryGetValue(sectionID, out var detail)) mDictCacheGroup[sectionID] = detail = new() { pSectionID = sectionID };
        return detail;
    }

    public void ClearCache() => mDictCacheGroup.Clear();
}
