namespace FiveLanes.Game;

public enum EHttpResultType { Success, Fail }

/// <summary>A request with its answer. Its owner removes it from the manager.</summary>
public sealed class HttpRequest(uint id, Transfer transfer, Action<EHttpResultType, HttpRequest> result, bool needBlock)
{
    public uint pId => id;

    /// <summary>Has been reported.</summary>
    public bool pIsDone { get; private set; }

    /// <summary>Empty after success; "TIME_OUT" when no answer came.</summary>
    public string pErrorString => transfer.Error;
    public string pResultText => transfer.Text;

    /// <summary>Pages take no pointer while it runs.</summary>
    public bool IsBlocking => needBlock && !pIsDone;

    internal bool IsDue => !pIsDone && transfer.IsDone;

    internal void Report()
    {
        pIsDone = true;
        result(pErrorString == "" ? EHttpResultType.Success : EHttpResultType.Fail, this);
    }

    internal void Destroy()
    {
        pIsDone = true;
        transfer.Dispose();
    }
}

/// <summary>Requests of pages: each is reported once, within an update.</summary>
public sealed class HttpRequestManager : SystemBase
{
    readonly List<HttpRequest> mRequestList = [];
    uint mLastId;

    public static HttpRequestManager Instance => World.Current.Single<HttpRequestManager>();

    /// <returns>Its id, from 1.</returns>
    public uint CreateGetRequest(string url, IReadOnlyDictionary<string, string> param, Action<EHttpResultType, HttpRequest> result, bool needBlock)
    {
        var query = string.Join('&', param.Select(pair => $"{Uri.EscapeDataString(pair.Key)}={Uri.EscapeDataString(pair.Value)}"));
        return Add(Transfer.Get(query == "" ? url : $"{url}?{query}"), result, needBlock);
    }

    /// <summary>Sends a text as the field "JsonText" of a form.</summary>
    public uint CreatePostRequest(string url, string jsonText, Action<EHttpResultType, HttpRequest> result, bool needBlock) =>
        Add(Transfer.Post(url, new FormUrlEncodedContent([new("JsonText", jsonText)])), result, needBlock);

    uint Add(Transfer transfer, Action<EHttpResultType, HttpRequest> result, bool needBlock)
    {
        mRequestList.Add(new(++mLastId, transfer, result, needBlock));
        RefreshBlock();
        return mLastId;
    }

    public HttpRequest? GetRequest(uint id) => mRequestList.Find(request => request.pId == id);

    public void RemoveRequest(uint id)
    {
        if (GetRequest(id) is not { } request) return;
        mRequestList.Remove(request);
        request.Destroy();
        RefreshBlock();
    }

    protected override void OnSystemUpdate(float deltaTime)
    {
        if (mRequestList.Count == 0) return;
        foreach (var request in mRequestList.FindAll(static request => request.IsDue))
            if (request.IsDue) request.Report(); // unless one before has removed it
        RefreshBlock();
    }

    void RefreshBlock()
    {
        if (!mRequestList.Exists(static request => request.IsBlocking)) UIManager.Instance.GetUIPage<UipBlock>()?.Hide();
        else GameStateManager.Instance.pCurrentGS?.CreateAndGetUIPage<UipBlock>()?.Show();
    }

    protected override void OnSystemDestroy()
    {
        foreach (var request in mRequestList) request.Destroy();
        mRequestList.Clear();
        mLastId = 0;
    }
}

/// <summary>Keeps the pointer from the pages while a request runs.</summary>
public sealed class UipBlock : UIBoxBase;
