using System.Text.RegularExpressions;

namespace FiveLanes.Game.Tests;

public sealed class EveryPageTests : RunningGame
{
    /// <summary>Among other things, all that a page looks for in its template is there.</summary>
    /// <param name="damage">Stands for every number of the runner game's record.</param>
    [Theory]
    [InlineData(null)]
    [InlineData("-1")]
    [InlineData("x")]
    public void Every_page_opens_without_a_fault(string? damage)
    {
        var record = XMLUtil.ListText<LocalSetting>([new()], "record").Replace("<id>0", "<id>");
        if (damage != null) SafeFile.Write(SystemConfig.ConfigPath, Regex.Replace(record, @"(?<=[:*>])\d+(?![\d:])", damage).Replace("<id>", "<id>0"));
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
            // Where there is one thing to press, the enter key presses it.
            if (made.Object.GetAllBelow<UIButton>() is [var button] && button.Object.Get<Shortcut>()?.Keys.Contains(Key.Enter) != true) faults += $"{page}: no enter key\n";
            made.Hide();
        }
        Assert.Equal("", faults);
    }
}
