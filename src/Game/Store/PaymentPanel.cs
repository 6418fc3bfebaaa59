namespace FiveLanes.Game;

/// <summary>Stands before the game while the player pays; an edition with a seller shows it.</summary>
public sealed class PaymentPanel : PausingPage;
