namespace FiveLanes.Game;

/// <summary>Items and currencies of the racing game; the runner game numbers its own differently.</summary>
public enum EGlobalPropID
{
    Magent = 20001,
    Shield = 20002,
    SuperStart = 20003,
    Coin = 20004,
    Diamond = 20005,
    /// <summary>Stamina.</summary>
    Physical = 20006,
    Reborn = 20011,
    Sprint = 20012,
    BigBoll = 20013,
    Cannon = 20014,
    Paraglider = 20015,
    DoubleCoin = 20016,
    Rocket = 20017,
    Battery = 20024,
    Exp = 20100,
}
