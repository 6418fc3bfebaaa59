using System.Net;
using System.Net.Sockets;
using System.Text;

namespace FiveLanes.Game.Tests;

/// <summary>What pages share through <see cref="RCUILogic"/>, and the start that fills it.</summary>
public class HubTests
{
    static RCUILogic Hub => RCUILogic.Instance;

    static void StartGame()
    {
        World.New();
        World.Current.Date = () => new(2026, 3, 2);
        GameProgram.Start();
    }

    [Fact]
    public void A_bad_save_does_not_stop_the_start()
    {
        var folder = World.New().SaveFolder;
        SafeFile.Write(Path.Combine(folder, "GameRes", "RCPlayerData.json"), "cut");
        World.New(saves: folder);
        GameProgram.Start();
        World.Current.Run(1);
        Assert.Equal(200, RCPlayerData.Instance.GetPropNum(20004));
        Assert.Contains(World.Current.Journal.Lines, line => line.Level == LogLevel.Error && line.Text.Contains("Base"));
    }

    [Theory]
    [InlineData(0, 1, 100)]
    [InlineData(99, 1, 100)]
    [InlineData(100, 2, 400)]
    [InlineData(399, 2, 400)]
    [InlineData(400, 3, 400)]
    [InlineData(5000, 3, 400)]
    public void Experience_gives_the_tier(int experience, int tier, int end)
    {
        World.New();
        RCPlayerData.Instance.AddAll(20100, experience);
        Assert.Equal((tier, end), (Hub.GetRank(out var value), value));
    }

    [Fact]
    public void Who_leaves_during_the_news_still_hears_them()
    {
        World.New();
        var heard = new List<string>();
        var late = new Listener(() => heard.Add("late"));
        Listener? second = null;
        var first = new Listener(() =>
        {
            heard.Add("first");
            Hub.UnregisterNotify(second!);
            Hub.RegisterNotify(late);
        });
        second = new(() => heard.Add("second"));
        Hub.RegisterNotify(first);
        Hub.RegisterNotify(second);
        Hub.SetPlayerData(RCPlayerData.Instance);
        Hub.SetPlayerData(RCPlayerData.Instance);
        Assert.Equal(["first", "second", "first", "late"], heard);
    }

    sealed class Listener(Action hear) : IUpdateInfo, IUpdateRealTime
    {
        public DateTime Time;
        public void UpdatePlayerInfo(RCPlayerData pd) => hear();
        public void UpdateRealTime(DateTime nowTime) => Time = nowTime;
    }

    [Fact]
    public void Places_on_the_screen_become_places_on_the_canvas()
    {
        StartGame();
        Assert.Equal(new Vector2(5, 0), Hub.GetUIAdjustPos(new Vector3(640, 360, 9), new(5, 0)), Near);
        Assert.Equal(new Vector2(640, -360), Hub.GetUIAdjustPos(new Vector3(1280, 0, 0), default), Near);
        // The view spans 90 degrees, so a thing at 45 degrees is half the page's height away from the middle.
        var eye = new SceneObject("eye").Add<Camera>();
        eye.FieldOfView = 90;
        Assert.Equal(new Vector2(360, 0), Hub.GetUIAdjustPos(new SceneObject("thing") { Position = new(10, 0, 10) }, default, eye), Near);

        static bool Near(Vector2 a, Vector2 b) => Vector2.Distance(a, b) < 0.01f;
    }

    [Fact]
    public void Words_that_are_no_names_are_refused()
    {
        StartGame();
        var word = File.ReadLines(World.Current.Assets.FindFile("Data/SensitiveWordLibrary", ".txt")!).Last(line => line.Trim() != "").Trim();
        Hub.PreLoadSensityWords();
        World.Current.Run(1);
        Assert.True(Hub.SensityWords($"我{word}我"));
        Assert.False(Hub.SensityWords("小明"));
    }

    // Reply of the time service, the date that listeners get.
    [Theory]
    [InlineData("2026-10-07 08:05:09\n", "2026-10-07T08:05:09")]
    [InlineData("<html>", "2026-03-02")]
    [InlineData(null, "2026-03-02")]
    public void The_date_comes_from_the_time_service_or_the_device(string? reply, string expected)
    {
        StartGame();
        using var service = new TcpListener(IPAddress.Loopback, 0);
        service.Start();
        Settings.Set("TimeServer", $"http://{service.LocalEndpoint}");
        var listener = new Listener(() => { });
        Hub.RegisterNotifyNetTime(listener);
        Hub.SetRealTime();
        if (reply != null)
        {
            using var asking = service.AcceptTcpClient();
            var stream = asking.GetStream();
            Assert.Equal("GET /cgi-bin/cgi_svrtime HTTP/1.1", new StreamReader(stream).ReadLine());
            stream.Write(Encoding.ASCII.GetBytes($"HTTP/1.1 200 OK\r\nContent-Length: {reply.Length}\r\n\r\n{reply}"));
        }
        // An answer takes real time to arrive, of which the game's clock knows nothing.
        while (listener.Time == default)
        {
            SpinWait.SpinUntil(() => false, reply == null ? 10 : 500);
            World.Current.Tick();
        }
        Assert.Equal(DateTime.Parse(expected), listener.Time);
    }
}
