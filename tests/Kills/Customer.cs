using FiveLanes.Game;

namespace FiveLanes.Kills;

/// <summary>Spends and earns in one of the two games, through its pages.</summary>
abstract class Customer
{
    /// <summary>A new player with enough money.</summary>
    public abstract void Begin();

    /// <summary>One thing that costs or brings something.</summary>
    public abstract void Act(Random chance);

    /// <summary>What everything is worth that the player has, less what he has earned: it never changes.</summary>
    public abstract string Worth();

    /// <summary>Opens a page, presses what is there of these buttons, and closes it.</summary>
    protected static void Press<T>(params string[] buttons) where T : UIBoxBase
    {
        if (GameStateManager.Instance.pCurrentGS?.CreateAndGetUIPage<T>() is not { } page) return;
        page.Show();
        foreach (var button in buttons)
            if (page.Object.Find(button) is { ActiveInTree: true } at) ((ITakesClick)at.Get<UIButton>()!).OnClick(new(at, default, default));
        page.Hide();
    }

    /// <summary>A day later than it has ever been.</summary>
    protected static void Sleep()
    {
        var next = World.Current.Date().AddHours(25);
        World.Current.Date = () => next;
    }

    protected static void Until(Func<bool> reached)
    {
        while (!reached()) World.Current.Tick();
    }
}
