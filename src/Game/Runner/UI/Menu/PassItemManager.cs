namespace FiveLanes.Game;

/// <summary>Remembers the stage that was chosen on the map.</summary>
public sealed class PassItemManager : SingletonNoMono<PassItemManager>
{
    public int SelectIndex { get; set; } = -1;

    /// <summary>The stage, or -1 when it is locked or chosen already.</summary>
    public int SelectPassItem(int index) =>
        index > DataCenter.Instance.PassData.curUnlockPass || index == SelectIndex ? -1 : SelectIndex = index;
}
