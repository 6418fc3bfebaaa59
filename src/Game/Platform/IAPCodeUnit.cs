namespace FiveLanes.Game;

/// <summary>Something that is sold for real money.</summary>
/// <param name="mCode">The code by which the seller knows it.</param>
/// <param name="mAction">Its <see cref="EIAPAction"/>.</param>
public sealed record IAPCodeUnit(string mCode, int mAction, string mGiftName, long mPrice);
