namespace FiveLanes.Game;

/// <summary>Where the runner game's player pays and gets.</summary>
static class RunnerPurse
{
    /// <summary>Offers a gift pack to who can't pay; the publishing edition doesn't ask first.</summary>
    public static void OfferGift(int gift, string question)
    {
        if (SystemCaller.Instance.PublishMentGame == 1) OpenGift(gift);
        else UIManager.Instance.ShowTip(_ => OpenGift(gift), null, EnumDataDef.TipType.BuyCancel, question);
    }

    /// <summary>The page gives to the racing game's player. The runner's gets it as well.</summary>
    public static void OpenGift(int gift) =>
        UIManager.Instance.GiftClick(gift, taken => { if (taken) Give(DLGiftData.dataMap[gift].getItem); }, 0);

    public static void Give(Dictionary<int, int> items)
    {
        var player = DataCenter.Instance.PlayerData;
        foreach (var (id, count) in items) player.AllAdd(id, count);
    }

    /// <summary>Takes the price, or says what is missing.</summary>
    public static bool Pay(int currency, int price) => Pay(new(currency, price));

    public static bool Pay(KeyValuePair<int, int> price)
    {
        if (DataCenter.Instance.PlayerData.MinusProp(price)) return true;
        if (DLPropData.dataMap.TryGetValue(price.Key, out var prop)) UIManager.Instance.ShowTip(prop.name + "不足！");
        return false;
    }

    /// <summary>Gives and shows.</summary>
    public static void Reward(Dictionary<int, int> items)
    {
        Give(items);
        ShowGot(items);
    }

    /// <summary>Opens the page that shows what the player has got.</summary>
    public static void ShowGot(Dictionary<int, int> items) => GameStateManager.Instance.pCurrentGS?
        .CreateAndGetUIPage<DLGetPropPanel>(new GetPropContextInfo(items, "Image/DailyPanel/", "TitleCongratulationsGet", null, null))?.Show();
}
