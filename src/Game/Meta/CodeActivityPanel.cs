namespace FiveLanes.Game;

/// <summary>A page to type an exchange code.</summary>
public sealed class CodeActivityPanel : UIBoxBase;
