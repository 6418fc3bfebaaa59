namespace FiveLanes.Game;

/// <summary>Pays with what the player has.</summary>
static class Purse
{
    /// <summary>Takes the price, or says that there isn't enough.</summary>
    public static bool Pay(Amount price)
    {
        if (RCPlayerData.Instance.IsPropEnough(price.Id, price.Count)) return true;
        var name = (EGlobalPropID)price.Id switch { EGlobalPropID.Coin => "金币", EGlobalPropID.Physical => "体力", _ => "钻石" };
        UIManager.Instance.ShowTip(_ => ToShop(price.Id), null, EnumDataDef.TipType.Confirm, name + "不足，请前往商店购买", price.Id);
        return false;
    }

    /// <summary>Who can't read the message gets there all the same. A race has no shop.</summary>
    static void ToShop(int missing)
    {
        if (!GameSceneManager.InRace) UICostInfo.CommonShop(missing == (int)EGlobalPropID.Physical ? UICostInfo.StaminaPage : UICostInfo.CoinPage);
    }
}
