namespace FiveLanes.Game;

/// <summary>The runner game's own message and question dialog. It is opened with a <see cref="TipData"/>.</summary>
public sealed class DLTipPanel : UIBoxBase
{
    /// <summary>Set after the page was shown; forgotten when it hides.</summary>
    public Action<SceneObject>? OnTipConfirm { get; set; }
    public Action<SceneObject>? OnTipCancel { get; set; }
}
