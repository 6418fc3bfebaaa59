using System.Text;

namespace FiveLanes.Game;

/// <summary>A request on its way to a server. Its owner looks once a tick whether it is done.</summary>
public sealed class Transfer : IDisposable
{
    public const string TIME_OUT = "TIME_OUT";

    /// <summary>Real seconds until a silent server counts as gone.</summary>
    const float WaitingTime = 20;

    const int LongestReply = 2_000_000; // bytes

    static readonly HttpClient http = new() { MaxResponseContentBufferSize = LongestReply };

    readonly CancellationTokenSource end = new();
    readonly double start = World.Current.Clock.RealNow;
    readonly Task<byte[]> reply;

    Transfer(HttpMethod method, string url, HttpContent? body) => reply = Send(method, url, body);

    public static Transfer Get(string url) => new(HttpMethod.Get, url, null);
    public static Transfer Post(string url, HttpContent body) => new(HttpMethod.Post, url, body);

    public bool IsDone => reply.IsCompleted || World.Current.Clock.RealNow - start >= WaitingTime;

    /// <summary>Empty after success. Ask when it is done.</summary>
    public string Error => reply.IsCompletedSuccessfully ? "" : reply.Exception?.InnerException?.Message ?? TIME_OUT;

    public byte[] Bytes => reply.IsCompletedSuccessfully ? reply.Result : [];
    public string Text => Encoding.UTF8.GetString(Bytes);

    public void Dispose() => end.Cancel();

    // Turns a bad address into a failed request too.
    async Task<byte[]> Send(HttpMethod method, string url, HttpContent? body)
    {
        using var request = new HttpRequestMessage(method, url) { Content = body };
        using var response = await http.SendAsync(request, end.Token);
        return await response.EnsureSuccessStatusCode().Content.ReadAsByteArrayAsync();
    }
}
