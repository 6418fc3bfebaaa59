namespace FiveLanes.Game;

/// <summary>What a package page is opened with.</summary>
public sealed class PackagePaymentInfo
{
    /// <summary>Row of <see cref="Shopdata"/>.</summary>
    public int ShopID;

    /// <summary>The purchase that pays for it, where the row doesn't say so.</summary>
    public EIAPAction payAction;

    /// <summary>The role that it is for, where that matters.</summary>
    public int OnshowRoleID;
}
