namespace FiveLanes.Game;

public sealed class FirePackagePanel : PaidPackagePanel
{
    protected override IReadOnlyDictionary<int, int> Orders { get; } =
        new Dictionary<int, int> { [81] = 10, [82] = 14, [83] = 11, [84] = 8, [85] = 5, [86] = 9 };
}

public sealed class RolePackagePanel : PaidPackagePanel
{
    protected override IReadOnlyDictionary<int, int> Orders { get; } =
        new Dictionary<int, int> { [61] = 6, [62] = 8, [63] = 9, [64] = 10, [65] = 11, [66] = 12, [67] = 13, [68] = 14 };

    public void RolePackageSendCoods() => GameFinishPackageSendCoods();
}

/// <summary>Comes when a run is over.</summary>
public sealed class GameFinishPackagePanel : PaidPackagePanel
{
    protected override bool StopsTime => false;

    protected override IReadOnlyDictionary<int, int> Orders { get; } =
        new Dictionary<int, int> { [71] = 14, [72] = 8, [73] = 11, [74] = 9 };
}
