namespace FiveLanes.Game;

// CSV tables of the runner game that no page uses and that don't ship. A cell that should be a number and isn't throws.

public enum EditItemType { PickupProps, UseProps, Obstacles, Other, Gem }

public sealed class ItemData : IData
{
    public static ItemData Instance => World.Current.Single<ItemData>();

    public ItemData() => InitData("Data/ItemData");

    public string GetEditName(int Id) => GetProperty("EditName", Id);
    public string GetPrefableName(int Id) => GetProperty("PrefableName", Id);
    public string GetResId(int id) => GetProperty("resrourceId", id);
    public string GetGoodTip(int id) => GetProperty("tips", id);

    public int GetPrefableItemType(int Id)
    {
        if (Enum.TryParse<EditItemType>(GetProperty("ItemType", Id), out var type)) return (int)type;
        Logger.Log($"error id {Id}");
        return 0;
    }

    /// <summary>0 when there is none.</summary>
    public int GetIDByPrefabName(string name) => Enumerable.Range(1, DataRow).FirstOrDefault(id => GetPrefableName(id) == name);
}

public sealed class RoleNumberData : IData
{
    public static RoleNumberData Instance => World.Current.Single<RoleNumberData>();

    public RoleNumberData() => InitData("Data/RoleNumberData");

    public string GetName(int id) => GetProperty("Name", id);
    public int GetRoloIconId(int id) => int.Parse(GetProperty("RoloIconId", id));
    public int GetPlayerIconId(int id) => int.Parse(GetProperty("PlayerIconId", id));
}

/// <summary>An item, how many of it, and its weight in the draw.</summary>
public sealed record LuckDrawStruct(int id, int num, int randNum) : AbstractStruct;

public sealed class LotterySystemData : IData
{
    public static LotterySystemData Instance => World.Current.Single<LotterySystemData>();

    public LotterySystemData() => InitData("Data/LotterySystemData");

    public int GetAllRandom(int id) => int.Parse(GetProperty("AllRandom", id));
    public string[] GetRole(int id) => GetProperty("Role", id).Split('|');
    public string[] GetConsume(int id) => GetProperty("Consume", id).Split(':');
    public List<LuckDrawStruct> GetLotteryReward(int id) => luckDrawStruct = [.. Numbers(GetProperty("Item", id)).Select(n => new LuckDrawStruct(n[0], n[1], n[2]))];

    /// <summary>What was asked for last.</summary>
    public List<LuckDrawStruct> luckDrawStruct { get; private set; } = [];

    /// <summary>1:2|3:4</summary>
    internal static IEnumerable<int[]> Numbers(string cell) =>
        cell.Split('|').Select(piece => piece.Split(':').Select(int.Parse).ToArray());
}

public sealed record GoodsStruct(int id = 0, int num = 0) : AbstractStruct;

public sealed class ShopSystemData : IData
{
    public static ShopSystemData Instance => World.Current.Single<ShopSystemData>();

    public ShopSystemData() => InitData("Data/ShopSystemData");

    public float GetPrice(int Id) => float.Parse(GetPriceString(Id));
    public string GetPriceString(int Id) => GetProperty("Price", Id);
    public string GetPriceLanguage(int Id) => GetProperty("Explain", Id);
    public List<GoodsStruct>? GetPropContent(int Id) => Goods(GetProperty("PropContent", Id));
    public List<GoodsStruct>? GetMoneycontent(int Id) => Goods(GetProperty("Moneycontent", Id));

    static List<GoodsStruct>? Goods(string cell) => cell is "" or "0" ? null : [.. LotterySystemData.Numbers(cell).Select(n => new GoodsStruct(n[0], n[1]))];
}
