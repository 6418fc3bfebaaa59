namespace FiveLanes.Game;

/// <summary>What the server can open for a while; the index for <see cref="PlayerData.ActivityIndexControl"/>.</summary>
public enum OnlineActivity { OnlineDay = 1, RoundZhuanPan, CubeZhuanPan, Exchange, OnlineTime, GoldenEggs, SummerActivity }
