namespace FiveLanes.Game;

public static partial class EnumDataDef
{
    /// <summary>Kinds of pages: each lies above all pages of the kinds before it.</summary>
    public enum EUI_TYPE { Normal, Modal, Tips }
}

/// <summary>How a page is stacked; set in its template.</summary>
public sealed class UIInterface : Component
{
    public EnumDataDef.EUI_TYPE mUIType;

    /// <summary>Above the other pages of its kind.</summary>
    public bool mIsAwaysOnTop;
}
