namespace FiveLanes.Game;

/// <summary>What the player gets is in the save before anything shows it.</summary>
static class Reward
{
    /// <summary>Gives without showing.</summary>
    public static void Add(IEnumerable<KeyValuePair<int, int>> items)
    {
        var record = RCPlayerData.Instance;
        foreach (var (id, count) in items) record.AddAll(id, count);
        RCUILogic.Instance.SetPlayerData(record);
    }

    public static void Add(params IEnumerable<Amount> items) => Add(items.Select(item => KeyValuePair.Create(item.Id, item.Count)));

    /// <summary>Gives and shows: drivers alive, anything else as pictures.</summary>
    /// <param name="items">Item id to count; the first one decides how they are shown.</param>
    /// <param name="takesSeat">A new driver becomes the one in play, unless there is a race on.</param>
    /// <param name="done">Called once, with true, after the display.</param>
    public static void Give(Dictionary<int, int> items, bool takesSeat, Action<bool>? done = null)
    {
        var record = RCPlayerData.Instance;
        var roles = items.Keys.Where(id => !record.IsPropInfo(id)).ToList();
        var showsRoles = roles.Count > 0 && roles[0] == record.FirstKey(items);
        if (showsRoles && takesSeat && !GameSceneManager.InRace)
        {
            record.pInGameModelName = roles[0];
            RCUILogic.Instance.ActiveRoleAndCar(true, roles[0]);
        }
        Add(items);

        if (!showsRoles) ShowGetPanel.Init(items, "", "Title", action: done);
        else if (GameStateManager.Instance.pCurrentGS?.CreateAndGetUIPage<CMGetRolePanel>() is { } page)
        {
            page.setparam(roles, null, done);
            page.Show();
        }
    }
}
