namespace FiveLanes.Game;

/// <summary>A food with what it does, and how much of it there is or what it costs.</summary>
public sealed class PetFood : UIElement
{
    UIImage? CostType;
    UIText? CostValue;

    /// <summary>A row of <see cref="PetFoodData"/>.</summary>
    public int foodID { get; set; }

    /// <summary>Gets the food's number at a click.</summary>
    public Action<int>? onClickFood { get; set; }

    PetFoodData Row => PetFoodData.dataMap[foodID];

    bool IsForMoney => Row.costID == RunnerProp.OldRealMoney;

    public override void OnCreate()
    {
        base.OnCreate();
        CostType = GetElement<UIImage>("CostType");
        CostValue = GetElement<UIText>("CostValue");
    }

    public void SetUI()
    {
        GetButton("FoodBtn", () => onClickFood?.Invoke(foodID))?.SetSprit("Image/PetPanel/{0}", foodID);
        GetElement<UIText>("Effect")?.SetText(IsForMoney ? "等级+1" : $"经验+{Row.expAdd}");
        CostType?.SetSprit(ImagePathDef.DLCOMMONPATH, Row.costID);
        RefreshUI();
    }

    /// <summary>Shows the number that is left, or the price.</summary>
    public void RefreshUI()
    {
        var own = DataCenter.Instance.PetDataHandle.PetFoodDic[foodID];
        CostType?.SetActive(own <= 0 && !IsForMoney);
        CostValue?.SetText(own > 0 || IsForMoney ? $"库存：  {own}" : $"      {Row.costValue}");
    }
}
