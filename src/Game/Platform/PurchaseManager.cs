namespace FiveLanes.Game;

/// <summary>Hears how every purchase ended, whoever ordered it, and grants the goods itself.</summary>
public interface IPurchase
{
    /// <param name="type">The <see cref="EIAPAction"/> that was ordered.</param>
    void onPurchaseSuccessed(int type);
    void onPurchaseFailed();
}

/// <summary>Orders goods for real money and tells all listeners how it ended. It grants nothing and keeps nothing.</summary>
public sealed class PurchaseManager : SystemBase
{
    /// <summary>Trade number of a payment that failed.</summary>
    const string DEFAULT_FAILED_CODE = "00000000000000000000";

    const int PaymentSource = 8;

    readonly NotifyList<IPurchase> mNotifyList = new();

    /// <summary>Codes of the orders that wait for their bill, one for each order.</summary>
    readonly List<string> mListTargetIAPCode = [];

    public static PurchaseManager Instance => World.Current.Single<PurchaseManager>();

    protected override void OnSystemInit()
    {
        new SceneObject(nameof(UICommunicator)).Add<UICommunicator>();
        foreach (var row in PaymentData.dataMap.Values)
            SystemCaller.Instance.SetupOrderList(row.id, row.GiftName, row.GiftName, row.OrderInfo, row.Price);
    }

    public void RegisterNotify(IPurchase listener) => mNotifyList.AddListener(listener);
    public void UnRegisterNotify(IPurchase listener) => mNotifyList.RemoveListener(listener);

    /// <param name="action">An <see cref="EIAPAction"/>; what isn't for sale fails at once.</param>
    public void OrderItem(int action)
    {
        SystemCaller.Instance.OnEvent("purchase", action.ToString(), "1");
        if (!PaymentData.dataMap.TryGetValue(action, out var row) || row.OrderInfo == "")
        {
            NotifyFailure();
            return;
        }
        mListTargetIAPCode.Add(row.OrderInfo);
        Log.Info($"Order {action}");
        SystemCaller.Instance.OrderItem(action);
    }

    /// <summary>The seller's answer to an order: its code and a trade number, joined by "@".</summary>
    internal void ProcessBill(string text)
    {
        if (text.Split('@') is not [var code, var trade, ..]) return;
        var wasOrdered = mListTargetIAPCode.Remove(code);
        if (code == "" || PaymentData.dataMap.Values.FirstOrDefault(row => row.OrderInfo == code) is not { } row) return;
        if (trade == DEFAULT_FAILED_CODE) NotifyFailure();
        else if (wasOrdered)
        {
            SystemCaller.Instance.PayMent(row.id.ToString(), PaymentSource);
            mNotifyList.Notify(listener => listener.onPurchaseSuccessed(row.id));
        }
        else
        {
            Log.Error("Error Bill");
            NotifyFailure();
        }
    }

    void NotifyFailure() => mNotifyList.Notify(static listener => listener.onPurchaseFailed());
}
