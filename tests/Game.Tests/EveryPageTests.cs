namespace FiveLanes.Game.Tests;

public sealed class EveryPageTests : RunningGame
{
    /// <summary>Among other things, all that a page looks for in its template is there.</summary>
    [Fact]
    public void Every_page_opens_without_a_fault()
    {
        StartGame();
        var (page, faults) = ("", "");
        world.Journal.Written += (level, text) => faults += level == LogLevel.Error ? $"{page}: {text}\n" : "";
        foreach (var type in typeof(UIBoxBase).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(UIBoxBase)) && !type.IsAbstract))
        {
            page = type.Name;
            var made = States.pCurrentGS!.CreateAndGetUIPage(type)!;
            (made as CMFreeToyPanel)?.SetItem(1, EToyType.ADType, isNewDay: false);
            made.Show();
            world.Run(0.5f);
            made.Hide();
        }
        Assert.Equal("", faults);
    }
}
