namespace FiveLanes.Game;

/// <summary>Hears how every purchase ended, whoever ordered it, and grants the goods itself.</summary>
public interface IPurchase
{
    /// <param name="type">The <see cref="EIAPAction"/> that was ordered.</param>
    void onPurchaseSuccessed(int type);
    void onPurchaseFailed();
}

/// <summary>Orders goods for real money and tells who ordered, and all listeners, how it ended. It grants nothing itself.</summary>
public sealed class PurchaseManager : SystemBase
{
    /// <summary>Trade number of a payment that failed.</summary>
    const string DEFAULT_FAILED_CODE = "00000000000000000000";

    const int PaymentSource = 8;

    readonly NotifyList<IPurchase> mNotifyList = new();

    /// <summary>Orders that wait for their bill.</summary>
    readonly List<(string Code, Action<bool> Done)> mListTargetIAPCode = [];

    public static PurchaseManager Instance => World.Current.Single<PurchaseManager>();

    protected override void OnSystemInit()
    {
        new SceneObject(nameof(UICommunicator)).Add<UICommunicator>();
        foreach (var row in PaymentData.dataMap.Values)
            SystemCaller.Instance.SetupOrderList(row.id, row.GiftName, row.GiftName, row.OrderInfo, row.Price);
    }

    public void RegisterNotify(IPurchase listener) => mNotifyList.AddListener(listener);
    public void UnRegisterNotify(IPurchase listener) => mNotifyList.RemoveListener(listener);

    public void OrderItem(int action) => OrderItem(action, static _ => { });

    /// <param name="action">An <see cref="EIAPAction"/>; what isn't for sale fails at once.</param>
    /// <param name="done">Called once, for this order alone: whether it was paid. The page that ordered may be closed by then.</param>
    public void OrderItem(int action, Action<bool> done)
    {
        SystemCaller.Instance.OnEvent("purchase", action.ToString(), "1");
        if (!PaymentData.dataMap.TryGetValue(action, out var row) || row.OrderInfo == "")
        {
            done(false);
            NotifyFailure();
            return;
        }
        mListTargetIAPCode.Add((row.OrderInfo, done));
        Log.Info($"Order {action}");
        SystemCaller.Instance.OrderItem(action);
    }

    /// <summary>The seller's answer to an order: its code and a trade number, joined by "@".</summary>
    internal void ProcessBill(string text)
    {
        if (text.Split('@') is not [var code, var trade, ..]) return;
        var order = mListTargetIAPCode.Find(order => order.Code == code);
        mListTargetIAPCode.Remove(order);
        if (code == "" || PaymentData.dataMap.Values.FirstOrDefault(row => row.OrderInfo == code) is not { } row) return;
        if (trade == DEFAULT_FAILED_CODE)
        {
            order.Done?.Invoke(false);
            NotifyFailure();
        }
        else if (order.Done is { } done)
        {
            SystemCaller.Instance.PayMent(row.id.ToString(), PaymentSource);
            done(true);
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
