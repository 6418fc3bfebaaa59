namespace FiveLanes.Game;

/// <summary>Hears how every purchase ended, whoever ordered it, and grants the goods itself.</summary>
public interface IPurchase
{
    void onPurchaseSuccessed(int type);
    void onPurchaseFailed();
}

/// <summary>Orders goods for real money and tells all listeners how it ended.</summary>
public sealed class PurchaseManager : SystemBase
{
    readonly NotifyList<IPurchase> mNotifyList = new();

    public static PurchaseManager Instance => World.Current.Single<PurchaseManager>();

    public void RegisterNotify(IPurchase listener) => mNotifyList.AddListener(listener);
    public void UnRegisterNotify(IPurchase listener) => mNotifyList.RemoveListener(listener);

    /// <param name="action">An <see cref="EIAPAction"/>.</param>
    public void OrderItem(int action) { }

    /// <summary>The answer to an order: its code and a trade number, joined by "@".</summary>
    public void ProcessBill(string text) { }
}
