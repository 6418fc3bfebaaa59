namespace FiveLanes.Game;

/// <summary>Covers the game while the player pays, in editions with a seller.</summary>
public sealed class PaymentPanel : PausingPage;
