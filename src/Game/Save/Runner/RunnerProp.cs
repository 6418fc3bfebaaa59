namespace FiveLanes.Game;

/// <summary>Items and currencies of the runner game, by their rows in <see cref="DLPropData"/>.</summary>
public static class RunnerProp
{
    public const int Shield = 20001, Magnet = 20002, Sprint = 20003, Gold = 20004, Diamond = 20005, Energy = 20006, SurpriseStar = 20007,
        RealMoney = 20008, Totem = 20009, Reborn = 20011, PhoneBill = 20013, Egg = 20015;

    // In the older tables of the front page.
    public const int OldRealMoney = 10045, OldTotem = 10046;
}
