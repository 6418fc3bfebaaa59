namespace FiveLanes.Game;

/// <summary>Sells a package for real money. Its things stand in another row of the table.</summary>
public abstract class PaidPackagePanel : PackagePanel, IPurchase
{
    /// <summary>Packages of this page and the purchases that pay for them.</summary>
    protected abstract IReadOnlyDictionary<int, int> Orders { get; }

    int payAction => Orders.GetValueOrDefault(GConOB.ppInfo.ShopID, (int)GConOB.ppInfo.payAction);

    protected override Dictionary<int, int> Items => ItemsOf(Row);

    static Dictionary<int, int> ItemsOf(Shopdata? row) => Shopdata.dataMap.GetValueOrDefault(row?.searchID ?? 0)?.getItem ?? [];

    /// <summary>Gives what a package has besides items.</summary>
    protected virtual void AddMore() { }

    protected override void Take() => PurchaseManager.Instance.OrderItem(payAction, this);

    public override void OnShow()
    {
        base.OnShow();
        PurchaseManager.Instance.RegisterNotify(this);
    }

    public override void OnHide()
    {
        base.OnHide();
        PurchaseManager.Instance.UnRegisterNotify(this);
    }

    public void onPurchaseSuccessed(int type)
    {
        if (type == payAction && pIsShow)
        {
            GameFinishPackageSendCoods();
            Finish(() => ShowDLGetPropPanel.Init(GConOB.propDictionary));
        }
        // The page has closed since the order, or offers another package.
        else if (RowOf(type) is { } row) RunnerPurse.Reward(ItemsOf(row), AddMore);
    }

    Shopdata? RowOf(int type) =>
        type == payAction ? Row : Shopdata.dataMap.GetValueOrDefault(Orders.FirstOrDefault(order => order.Value == type).Key);

    public virtual void onPurchaseFailed() => GConOB.SureClick = false;

    /// <summary>Gives the package that is shown.</summary>
    public void GameFinishPackageSendCoods()
    {
        GConOB.propDictionary = Items;
        RunnerPurse.Give(Items, AddMore);
    }
}
