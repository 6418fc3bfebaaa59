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

    protected static void Press<T>(string button, object? data = null) where T : UIBoxBase
    {
        if (GameStateManager.Instance.pCurrentGS?.CreateAndGetUIPage<T>(data) is not { } page) return;
        page.Show();
        if (page.Object.Find(button) is { ActiveInTree: true } at) ((ITakesClick)at.Get<UIButton>()!).OnClick(new(at, default, default));
        page.Hide();
    }

    protected static void Until(Func<bool> reached)
    {
        while (!reached()) World.Current.Tick();
    }
}
