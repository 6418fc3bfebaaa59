namespace FiveLanes.Game;

/// <summary>Orders goods for real money. Each order brings a callback, which grants the goods; nothing is kept here.</summary>
public sealed class PurchaseManager : SystemBase
{
    /// <summary>Trade number of a payment that failed.</summary>
    const string DEFAULT_FAILED_CODE = "00000000000000000000";

    const int PaymentSource = 8;

    /// <summary>Orders that wait for their bill, the oldest first.</summary>
    readonly List<(string Code, Action<bool> Done)> mListTargetIAPCode = [];

    public static PurchaseManager Instance => World.Current.Single<PurchaseManager>();

    protected override void OnSystemInit()
    {
        new SceneObject(nameof(UICommunicator)).Add<UICommunicator>();
        foreach (var row in PaymentData.dataMap.Values)
            SystemCaller.Instance.SetupOrderList(row.id, row.GiftName, row.GiftName, row.OrderInfo, row.Price);
    }

    /// <param name="action">An <see cref="EIAPAction"/>; what isn't for sale fails at once.</param>
    /// <param name="done">Called once, also when the page that ordered has closed: true when the goods were paid for.</param>
    public void OrderItem(int action, Action<bool> done)
    {
        SystemCaller.Instance.OnEvent("purchase", action.ToString(), "1");
        if (!PaymentData.dataMap.TryGetValue(action, out var row) || row.OrderInfo == "")
        {
            done(false);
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
        var place = mListTargetIAPCode.FindIndex(order => order.Code == code);
        if (place < 0)
        {
            Log.Error("Error Bill");
            return;
        }
        var done = mListTargetIAPCode[place].Done;
        mListTargetIAPCode.RemoveAt(place);
        var isPaid = trade != DEFAULT_FAILED_CODE;
        if (isPaid) SystemCaller.Instance.PayMent(PaymentData.dataMap.Values.First(row => row.OrderInfo == code).id.ToString(), PaymentSource);
        done(isPaid);
    }
}
