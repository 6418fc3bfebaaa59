namespace FiveLanes.Engine.Tests;

public sealed class FileTests
{
    readonly World world = World.New();

    SavedFile Saved => world.Saved("folder/won.txt");

    static string Parse(string text) => text.Length < 9 ? text : throw new FormatException("too long");

    IEnumerable<string> Names => Directory.GetFiles(Path.GetDirectoryName(Saved.Path)!).Select(Path.GetFileName).Order()!;

    [Fact]
    public void A_damaged_file_lies_beside_its_successor()
    {
        Assert.Null(Saved.Read(Parse));
        Saved.Write("5 coins");
        Assert.Equal("5 coins", Saved.Read(Parse));
        Saved.Write("much too long");
        Assert.Throws<FormatException>(() => Saved.Read(Parse));
        Assert.Equal(["won.txt"], Names);

        // Nothing is put aside while there is no successor: here a folder stands where it would be written.
        Directory.CreateDirectory(Saved.Path + ".new");
        Saved.Write("6 coins");
        Assert.Equal("much too long", File.ReadAllText(Saved.Path));
        Directory.Delete(Saved.Path + ".new");
        Assert.Equal(["won.txt"], Names);

        Saved.Write("6 coins");
        Saved.Write("7 coins");
        Assert.Equal(("7 coins", "much too long"), (Saved.Read(Parse), File.ReadAllText(Saved.Path + ".bad")));
        Assert.Equal(["won.txt", "won.txt.bad"], Names);
    }

    [Theory]
    [InlineData(300)]
    [InlineData(4000)]
    public async Task A_held_file_is_waited_for_and_never_written_over_unseen(int milliseconds)
    {
        Saved.Write("5 coins");
        var scanner = File.Open(Saved.Path, FileMode.Open, FileAccess.Read, FileShare.None);
        var release = Task.Delay(milliseconds).ContinueWith(_ => scanner.Dispose());
        var isBrief = milliseconds < 2000;
        if (isBrief) Assert.Equal("5 coins", Saved.Read(Parse));
        else Assert.Throws<IOException>(() => Saved.Read(Parse));
        Saved.Write("6 coins");
        await release;
        Assert.Equal((isBrief ? "6 coins" : "5 coins", true), (File.ReadAllText(Saved.Path), Saved.IsFree()));
    }

    [Fact]
    public async Task What_can_not_be_written_holds_up_no_picture_and_is_written_later()
    {
        Saved.Write("5 coins");
        var hindrance = Directory.CreateDirectory(Saved.Path + ".new");
        var start = Environment.TickCount64;
        Saved.Write("6 coins");
        world.Run(5);
        Assert.InRange(Environment.TickCount64 - start, 0, 1000);
        Assert.Equal("5 coins", File.ReadAllText(Saved.Path));
        hindrance.Delete();
        world.Run(5);
        Assert.Equal("6 coins", File.ReadAllText(Saved.Path));

        // At the end it waits.
        hindrance.Create();
        Saved.Write("7 coins");
        var release = Task.Delay(300).ContinueWith(_ => hindrance.Delete());
        world.FinishSaving();
        await release;
        Assert.Equal("7 coins", File.ReadAllText(Saved.Path));
    }

    [Fact]
    public void A_second_program_calls_the_first()
    {
        var folder = Path.GetDirectoryName(Saved.Path)!;
        using var calls = new SemaphoreSlim(0);
        using (var first = FolderLock.Take(folder)!)
        {
            first.Called += () => calls.Release();
            Assert.Null(FolderLock.Take(folder));
            Assert.True(calls.Wait(5000));
            Directory.CreateDirectory(Path.Combine(folder, "running.call.new")); // the call can't be written
            Assert.Null(FolderLock.Take(folder));
        }
        using var next = FolderLock.Take(folder);
        Assert.NotNull(next);
    }
}
