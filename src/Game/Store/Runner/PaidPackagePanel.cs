namespace FiveLanes.Game;

/// <summary>Sells a package for real money. Its things stand in another row of the table.</summary>
public abstract class PaidPackagePanel : PackagePanel
{
    /// <summary>Packages of this page and the purchases that pay for them.</summary>
    protected abstract IReadOnlyDictionary<int, int> Orders { get; }

    int payAction => Orders.GetValueOrDefault(ppInfo.ShopID, (int)ppInfo.payAction);

    protected override void Take()
    {
        var (package, items) = (ppInfo, Items);
        PurchaseManager.Instance.OrderItem(payAction, isPaid =>
        {
            // The page may be closed by now, or offer another package.
            var isOpen = pIsShow && ppInfo == package;
            if (isPaid)
            {
                RunnerPurse.Give(items, () => AddMore(package));
                if (isOpen) Finish(() => RunnerPurse.ShowGot(items));
                else RunnerPurse.ShowGot(items);
            }
            else if (isOpen) SureClick = false;
        });
    }

    protected override Dictionary<int, int> Items => Shopdata.dataMap.GetValueOrDefault(Row?.searchID ?? 0)?.getItem ?? [];

    /// <summary>Gives what a package has besides items.</summary>
    protected virtual void AddMore(PackagePaymentInfo package) { }
}

public sealed class FirePackagePanel : PaidPackagePanel
{
    protected override IReadOnlyDictionary<int, int> Orders { get; } =
        new Dictionary<int, int> { [81] = 10, [82] = 14, [83] = 11, [84] = 8, [85] = 5, [86] = 9 };
}

public sealed class RolePackagePanel : PaidPackagePanel
{
    protected override IReadOnlyDictionary<int, int> Orders { get; } =
        new Dictionary<int, int> { [61] = 6, [62] = 8, [63] = 9, [64] = 10, [65] = 11, [66] = 12, [67] = 13, [68] = 14 };
}

/// <summary>Comes when a run is over.</summary>
public sealed class GameFinishPackagePanel : PaidPackagePanel
{
    protected override bool StopsTime => false;

    protected override IReadOnlyDictionary<int, int> Orders { get; } =
        new Dictionary<int, int> { [71] = 14, [72] = 8, [73] = 11, [74] = 9 };
}

/// <summary>Sells the highest level of a role; opened with the purchase, which chooses the row.</summary>
public sealed class SkillPanel : PaidPackagePanel
{
    protected override IReadOnlyDictionary<int, int> Orders { get; } = new Dictionary<int, int>();

    protected override int RowId => (int)ppInfo.payAction switch { 2 => 52, 3 => 53, 7 => 54, _ => 0 };

    protected override void AddMore(PackagePaymentInfo package)
    {
        if (RoleLevelData.dataMap.TryGetValue(package.RoleID, out var role)) DataCenter.Instance.PlayerData.UpLevel(role.id, role.maxID, role.maxID - role.id);
    }
}
