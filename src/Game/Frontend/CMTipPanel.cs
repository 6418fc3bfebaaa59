namespace FiveLanes.Game;

/// <summary>The one message and question dialog.</summary>
public sealed class CMTipPanel : UIBoxBase;
