namespace FiveLanes.Game;

public enum EHttpResultType { Success, Fail }

/// <summary>Hears that a request has ended.</summary>
public interface IHttpRequest
{
    void OnHttpRequestDone(EHttpResultType type, HttpRequest request);
}

/// <summary>A request with its answer. Its owner removes it from the manager.</summary>
public sealed class HttpRequest(uint id, string url, Transfer transfer, Action<EHttpResultType, HttpRequest> result)
{
    public uint pId => id;

    /// <summary>Where it was sent, without its query.</summary>
    public string pUrl => url;

    /// <summary>Has been reported.</summary>
    public bool pIsDone { get; private set; }

    /// <summary>Empty after success; "TIME_OUT" when no answer came.</summary>
    public string pErrorString => transfer.Error;
    public string pResultText => transfer.Text;
    public bool pIsError => pErrorString != "";

    /// <summary>Pages take no pointer while it runs.</summary>
    public bool pNeedBlock { get; set; }

    internal bool IsBlocking => pNeedBlock && !pIsDone;
    internal bool IsDue => !pIsDone && transfer.IsDone;

    internal void Report(IHttpRequest listener)
    {
        pIsDone = true;
        listener.OnHttpRequestDone(pIsError ? EHttpResultType.Fail : EHttpResultType.Success, this);
    }

    internal void Answer(EHttpResultType type) => result(type, this);

    internal void Destroy()
    {
        pIsDone = true;
        transfer.Dispose();
    }
}

/// <summary>Requests of pages: each is reported once, within an update.</summary>
public sealed class HttpRequestManager : SystemBase, IHttpRequest
{
    readonly List<HttpRequest> mRequestList = [];
    uint mLastId;

    public static HttpRequestManager Instance => World.Current.Single<HttpRequestManager>();

    /// <returns>Its id, from 1.</returns>
    public uint CreateGetRequest(string url, IReadOnlyDictionary<string, string> param, Action<EHttpResultType, HttpRequest> result, bool needBlock)
    {
        var query = string.Join('&', param.Select(pair => $"{Uri.EscapeDataString(pair.Key)}={Uri.EscapeDataString(pair.Value)}"));
        return Add(url, Transfer.Get(query == "" ? url : $"{url}?{query}"), result, needBlock);
    }

    /// <summary>Sends a text as the field "JsonText" of a form.</summary>
    public uint CreatePostRequest(string url, string jsonText, Action<EHttpResultType, HttpRequest> result, bool needBlock) =>
        Add(url, Transfer.Post(url, new FormUrlEncodedContent([new("JsonText", jsonText)])), result, needBlock);

    uint Add(string url, Transfer transfer, Action<EHttpResultType, HttpRequest> result, bool needBlock)
    {
        mRequestList.Add(new(++mLastId, url, transfer, result) { pNeedBlock = needBlock });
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
            if (request.IsDue) request.Report(this); // unless one before has removed it
    }

    public void OnHttpRequestDone(EHttpResultType type, HttpRequest request)
    {
        request.Answer(type);
        RefreshBlock();
    }

    void RefreshBlock()
    {
        if (!mRequestList.Exists(static request => request.IsBlocking)) UIManager.Instance.GetUIPage<UipBlock>()?.Hide();
        else UIBoxBase.Open<UipBlock>();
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
