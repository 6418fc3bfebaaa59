namespace FiveLanes.Game;

/// <summary>Pages worth making before anybody asks for them.</summary>
public sealed class UIPreloadData : IData
{
    public const string CONFIG_PATH = "Data/Config/UI/UIPath.csv";

    public static UIPreloadData Instance => World.Current.Single<UIPreloadData>();

    public UIPreloadData() => InitData(CONFIG_PATH);

    /// <summary>Class of each page, with a path that isn't used: the class tells where the template lies.</summary>
    public OrderedDictionary<string, string> pUIPath { get; } = [];

    public string GetUIType(int id) => GetProperty("Type", id);
    public string GetPath(int id) => GetProperty("Path", id);

    protected override void OnInitData()
    {
        pUIPath.Clear();
        foreach (var id in pIDList)
            if (GetUIType(id) is { Length: > 0 } type) pUIPath[type] = GetPath(id);
            else Logger.Error($"string null ID-{id}");
    }
}

/// <summary>Something on a page that shakes when all pages do.</summary>
public interface IUIShaker
{
    void DoShake(Vector3 shakeRange);
}

// Pages that are made in advance, and shaking all pages.
public sealed partial class UIManager
{
    readonly NotifyList<IUIShaker> mShakerList = new();

    /// <summary>Makes the pages of <see cref="UIPreloadData"/>, one a tick.</summary>
    public IEnumerator<Wait> CreatePrefab()
    {
        foreach (var type in UIPreloadData.Instance.pUIPath.Keys)
        {
            CreateAndGetUIPage(type);
            yield return Wait.EndOfTick;
        }
    }

    public void RegisterShaker(IUIShaker listener) => mShakerList.AddListener(listener);
    public void UnregisterShaker(IUIShaker listener) => mShakerList.RemoveListener(listener);
    public void ShakeUICamera() => mShakerList.Notify(static shaker => shaker.DoShake(Vector3.Zero));

    /// <summary>Only reports a page that isn't shown as a normal one. Each page itself knows where its back button leads.</summary>
    public void NormalPageBack(UIBoxBase? box)
    {
        if (box != null && !mNormalList.Contains(box)) Logger.Log("Page Not Exist");
    }
}
