using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace FiveLanes.Game.Tests;

/// <summary>Answers the game's requests on this machine. A path without an answer stays silent.</summary>
sealed class LocalServer : IDisposable
{
    readonly TcpListener listener = new(IPAddress.Loopback, 0);
    readonly ConcurrentBag<TcpClient> clients = [];

    /// <summary>Bodies by path; an empty one fails.</summary>
    public ConcurrentDictionary<string, byte[]> Answers { get; } = [];

    /// <summary>What came: "POST /path body".</summary>
    public ConcurrentQueue<string> Requests { get; } = [];

    public LocalServer(string setting)
    {
        listener.Start();
        Settings.Set(setting, Address);
        _ = Listen();
    }

    public string Address => $"http://{listener.LocalEndpoint}";

    public void Answer(string path, string body) => Answers[path] = Encoding.UTF8.GetBytes(body);

    async Task Listen()
    {
        while (true)
        {
            var client = await listener.AcceptTcpClientAsync();
            clients.Add(client);
            _ = Serve(client.GetStream());
        }
    }

    async Task Serve(NetworkStream stream)
    {
        var text = new StringBuilder();
        var buffer = new byte[4096];
        while (true)
        {
            text.Append(Encoding.UTF8.GetString(buffer, 0, await stream.ReadAsync(buffer)));
            if (text.ToString().Split("\r\n\r\n", 2) is not [var head, var body]) continue;
            var length = head.Split('\n').FirstOrDefault(line => line.StartsWith("Content-Length:"))?.Split(':')[1] ?? "0";
            if (body.Length < int.Parse(length)) continue;

            var words = head.Split(' ');
            Requests.Enqueue($"{words[0]} {words[1]} {body}".TrimEnd());
            if (!Answers.TryGetValue(words[1], out var answer)) return;
            var status = answer.Length == 0 ? "500 Error" : "200 OK";
            await stream.WriteAsync(Encoding.ASCII.GetBytes($"HTTP/1.1 {status}\r\nConnection: close\r\nContent-Length: {answer.Length}\r\n\r\n"));
            await stream.WriteAsync(answer);
            return;
        }
    }

    /// <summary>Ticks on, slowly enough for answers to arrive.</summary>
    public static void Until(Func<bool> reached)
    {
        for (var ticks = 0; !SpinWait.SpinUntil(reached, 5); ticks++)
        {
            Assert.True(ticks < 3000, "no answer: " + string.Join("; ", World.Current.Journal.Lines));
            World.Current.Tick();
        }
    }

    public void Dispose()
    {
        listener.Dispose();
        foreach (var client in clients) client.Dispose();
    }
}
