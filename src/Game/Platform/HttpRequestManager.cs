namespace FiveLanes.Game;

/// <summary>Requests to the game's servers.</summary>
public sealed class HttpRequestManager : SystemBase
{
    public static HttpRequestManager Instance => World.Current.Single<HttpRequestManager>();
}
