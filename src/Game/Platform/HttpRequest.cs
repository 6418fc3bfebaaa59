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

    /// <summary>Hears how it has ended.</summary>
    public Action<EHttpResultType, HttpRequest> pHttpRequestResult { get; private set; } = result;

    public void SetListiner(Action<EHttpResultType, HttpRequest> listener) => pHttpRequestResult = listener;

    /// <summary>Pages take no pointer while it runs.</summary>
    public bool pNeedBlock { get; set; }

    internal bool IsBlocking => pNeedBlock && !pIsDone;
    internal bool IsDue => !pIsDone && transfer.IsDone;

    internal void Report(IHttpRequest listener)
    {
        pIsDone = true;
        listener.OnHttpRequestDone(pIsError ? EHttpResultType.Fail : EHttpResultType.Success, this);
    }

    public void NotifyRequestResult(EHttpResultType type) => pHttpRequestResult(type, this);

    internal void Destroy()
    {
        pIsDone = true;
        transfer.Dispose();
    }
}
