namespace FiveLanes.Game;

/// <summary>What a package page is opened with.</summary>
public sealed class PackagePaymentInfo
{
    /// <summary>Row of the shop table.</summary>
    public int ShopID;
}
