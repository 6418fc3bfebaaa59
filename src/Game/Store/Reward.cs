namespace FiveLanes.Game;

/// <summary>Gives the player things, saves, and only then shows them: drivers alive, anything else as pictures.</summary>
static class Reward
{
    /// <param name="items">Item id to count; the first one decides how they are shown.</param>
    /// <param name="takesSeat">A new driver becomes the one in play, unless there is a race on.</param>
    /// <param name="done">Called once, with true, after the display.</param>
    public static void Give(Dictionary<int, int> items, bool takesSeat, Action<bool>? done = null)
    {
        var record = RCPlayerData.Instance;
        foreach (var (id, count) in items) record.AddAll(id, count);
        var roles = items.Keys.Where(id => !record.IsPropInfo(id)).ToList();
        var showsRoles = roles.Count > 0 && roles[0] == record.FirstKey(items);
        if (showsRoles && takesSeat && !GameSceneManager.InRace)
        {
            record.pInGameModelName = roles[0];
            RCUILogic.Instance.ActiveRoleAndCar(true, roles[0]);
        }
        RCUILogic.Instance.SetPlayerData(record);

        if (!showsRoles) ShowGetPanel.Init(items, "", "Title", action: done);
        else if (GameStateManager.Instance.pCurrentGS?.CreateAndGetUIPage<CMGetRolePanel>() is { } page)
        {
            page.setparam(roles, null, done);
            page.Show();
        }
    }
}
