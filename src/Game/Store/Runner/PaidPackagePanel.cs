namespace FiveLanes.Game;

/// <summary>Sells a package for real money. Its things stand in another row of the table.</summary>
public abstract class PaidPackagePanel : PackagePanel, IPurchase
{
    /// <summary>Packages of this page and the purchases that pay for them.</summary>
    protected abstract IReadOnlyDictionary<int, int> Orders { get; }

    bool isPaid;

    int payAction => Orders.GetValueOrDefault(ppInfo.ShopID, (int)ppInfo.payAction);

    public override void OnShow()
    {
        base.OnShow();
        isPaid = false;
        PurchaseManager.Instance.RegisterNotify(this);
    }

    public override void OnHide()
    {
        base.OnHide();
        PurchaseManager.Instance.UnRegisterNotify(this);
    }

    protected override void Take() => PurchaseManager.Instance.OrderItem(payAction);

    /// <summary>Gives only what was ordered here, and once.</summary>
    public void onPurchaseSuccessed(int type)
    {
        if (!SureClick || isPaid || type != payAction) return;
        isPaid = true;
        SendGoods();
    }

    public void onPurchaseFailed() => SureClick = isPaid;

    protected override Dictionary<int, int> Items => Shopdata.dataMap.GetValueOrDefault(Row?.searchID ?? 0)?.getItem ?? [];

    void SendGoods() => Claim(() => RunnerPurse.ShowGot(Items), AddMore);

    /// <summary>What the package has beside things.</summary>
    protected virtual void AddMore() { }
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

/// <summary>Sells a role's way to the highest level; opened with the purchase, which chooses the row.</summary>
public sealed class SkillPanel : PaidPackagePanel
{
    protected override IReadOnlyDictionary<int, int> Orders { get; } = new Dictionary<int, int>();

    protected override int RowId => (int)ppInfo.payAction switch { 2 => 52, 3 => 53, 7 => 54, _ => 0 };

    protected override void AddMore()
    {
        if (RoleLevelData.dataMap.TryGetValue(ppInfo.RoleID, out var role)) DataCenter.Instance.RoleDataHandle.Grow(role.id, role.maxID - role.id);
    }
}
