namespace FiveLanes.Game;

/// <summary>The runner game's golden eggs get ready one after the other, each after its own waiting time; also while the game is off.</summary>
public sealed class EggsCountdownTime : SystemBase
{
    public static EggsCountdownTime Instance => World.Current.Single<EggsCountdownTime>();

    /// <summary>The text under an egg: the time until it is ready, or nothing. This call also makes it ready when its time has come.</summary>
    /// <param name="ready">Called with true when the egg has just become ready.</param>
    public string EggsShowTime(int egg, Action<bool>? ready)
    {
        var player = DataCenter.Instance.PlayerData;
        if (!DL0ActivityData.dataMap.TryGetValue(egg, out var row) || !player.DL0ActivityInfoData.TryGetValue(egg, out var state)) return "";
        var now = World.Current.Date();
        if (player.DayEggActivityFinish() == 1)
        {
            // One is ready. The time for the next begins when it is taken.
            if (egg == 1) player.EggTime = now;
            return "";
        }
        var left = row.time * 60 - (int)(now - player.EggTime).TotalSeconds;
        if (left > 0) return filer_time(left);
        if (state != 0) return "";
        player.DL0ActivityInfoData[egg] = 1;
        player.EggTime = now;
        DataCenter.Instance.PlayerData = player;
        ready?.Invoke(true);
        return "";
    }

    /// <summary>Minutes and seconds.</summary>
    public static string filer_time(int seconds) => EnergyManager.filer_time(seconds);
}
