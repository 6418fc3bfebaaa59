using FiveLanes.Game;

namespace FiveLanes.Races;

/// <summary>What the player brings to the start: a driver, a car of the garage and its upgrades.</summary>
readonly record struct Ride(int Role, int Car, int Speed, int Acceleration, int Nitro)
{
    /// <summary>All levels, each with its difficulty as the last digit.</summary>
    public static readonly int[] Levels = [0, 10, 11, 12, 13, 14, 20, 21, 22, 23, 24, 30];

    /// <summary>What a player owns by the time he gets to a difficulty, as art/tables/balance.py reckons.</summary>
    public static readonly Ride[] Usual =
        [new(1101, 16101, 4, 3, 2), new(1101, 16101, 4, 3, 3), new(1101, 17101, 9, 8, 8), new(1101, 17101, 11, 11, 10), new(1101, 17101, 12, 14, 13)];

    public void Take()
    {
        var record = RCPlayerData.Instance;
        (record.pInGameModelName, record.pInGameCarName) = (Role, Car);
        record.SetCMCarBase(record.GetCMCarBaseSetData(Car, Speed, Acceleration, Nitro, defLvl: 1));
    }
}
