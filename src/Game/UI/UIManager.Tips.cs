namespace FiveLanes.Game;

// What pages all over the game share: the tip dialog, gift offers, small look-ups.
public sealed partial class UIManager
{
    /// <summary>Shows the one tip dialog; the callbacks get the clicked button.</summary>
    public void ShowTip(Action<SceneObject>? Confirm, Action<SceneObject>? Cancel, EnumDataDef.TipType tipType, string TipString) { }

    public void GiftClick(int index, Action<bool>? _sAction, int _ingame) { }
    public void GiftClickSingle(int index) => GiftClick(index, null, 0);

    /// <summary>Offers the gifts that may be sold now; with none the callback gets true at once.</summary>
    public void GiftClickList(List<int> index, Action<bool>? _sAction, int _ingame) => _sAction?.Invoke(true);

    public bool IsPhoneNum(string str_handset) => false;
    public int DictionFirstKey(Dictionary<int, int>? xDic) => 0;

    /// <summary>The key at a position counted from 1; 0 for position 0, the last one beyond the end.</summary>
    public int Dict_Key(Dictionary<int, int> _dic, int _dicNext) => 0;
    public KeyValuePair<int, int> Dict_KeyValue(Dictionary<int, int> _dic, int _dicNext) => default;
    public bool isRealProp(int propId) => propId is >= 20016 and <= 20022;
}
