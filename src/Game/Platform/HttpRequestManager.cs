namespace FiveLanes.Game;

/// <summary>Requests of pages: each is reported once, within an update.</summary>
public sealed class HttpRequestManager : SystemBase, IHttpRequest
{
    readonly List<HttpRequest> mRequestList = [];
    uint mLastId;

    public static HttpRequestManager Instance => World.Current.Single<HttpRequestManager>();

    /// <returns>Its id, from 1; 0 without a list of parameters, when nothing is sent.</returns>
    public uint CreateGetRequest(string url, IReadOnlyDictionary<string, string>? param, Action<EHttpResultType, HttpRequest> result, bool needBlock)
    {
        if (param == null)
        {
            Log.Error("Missing Param");
            return 0;
        }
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
        request.NotifyRequestResult(type);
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
