namespace FiveLanes.Game;

/// <summary>Rows of <see cref="DLGiftData"/> by the moment at which the pack is offered. The monthly ones stand in CMGiftPanel.</summary>
public static class GiftPack
{
    public const int RaceChosen = 202, RaceStarts = 211, FirstRace = 220, RaceEnds = 206, BackHome = 215;
}
