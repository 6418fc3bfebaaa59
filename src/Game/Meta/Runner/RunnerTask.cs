namespace FiveLanes.Game;

/// <summary>Something that the runner game's player reaches for a reward, which he takes once.</summary>
/// <param name="states">The states in the player's record, by task: a <see cref="BtnState"/>.</param>
sealed class RunnerTask(int id, int reached, int target, Dictionary<int, int> reward, Dictionary<int, int> states)
{
    public int Reached => Math.Min(reached, target);
    public int Target => target;

    public BtnState State =>
        states.GetValueOrDefault(id) is > 0 and var state ? (BtnState)state : reached >= target ? BtnState.BtnCanGet : BtnState.BtnGoFinish;

    public bool Take()
    {
        if (State != BtnState.BtnCanGet) return false;
        RunnerPurse.Reward(reward, () => states[id] = (int)BtnState.BtnHadGet);
        return true;
    }

    /// <summary>Fills a row of a list, whose button takes the reward.</summary>
    /// <param name="look">See <see cref="UITaskDot.Refresh"/>.</param>
    public void Show(UITaskDot row, string text, string icon = "", int look = 0)
    {
        var (item, count) = reward.First();
        row.Refresh(new("Image/DLCommon/", text, item, count, State, id, icon, ProcessCur: Reached, ProcessMax: target > 1 ? target : -1), look);
        row.GetBtn?.OnBindEventClick(_ => { if (Take()) Show(row, text, icon, look); });
        row.Show();
    }
}
