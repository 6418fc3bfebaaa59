namespace FiveLanes.Game;

/// <summary>Offers a gift pack.</summary>
public sealed class CMGiftPanel : UIBoxBase;
