namespace FiveLanes.Game;

/// <summary>Goods for real money; the key is the purchase action.</summary>
public sealed class PaymentData : ConfigDataT<PaymentData>
{
    public const string fileName = "Data/XML/PaymentData";

    public int id, Price;
    public string GiftName = "";
    public string OrderInfo = ""; // by which the payment channel knows them
    public string OtherInfo = "";
}
