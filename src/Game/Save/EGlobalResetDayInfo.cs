namespace FiveLanes.Game;

/// <summary>Counters for the daily tasks, which start at 0 each day.</summary>
public enum EGlobalResetDayInfo
{
    DayCollectCoin = 30001,
    DayCollectFruit = 30002,
    /// <summary>Speed belts driven over.</summary>
    DayCollectAcceBelt = 30003,
    DayCollectFlyUp = 30004,
    DayCollectGreatStart = 30005,
    /// <summary>Energy lights of championship races.</summary>
    DayCollectLighting = 30006,
    /// <summary>Top places in championship races.</summary>
    DayCollectRankRaceTop = 30007,
    DayCollectEndlessDis = 30008,
    DayCollectUpCar = 30009,
    /// <summary>Overtakes by changing lane past a car.</summary>
    DayCollectAvoid = 30010,
    DayCollectFinishRace = 30011,
    DayCollectFinishEndless = 30012,
}
