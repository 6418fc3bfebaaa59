namespace FiveLanes.Game;

/// <summary>The runner game's pets with their skills and food. It leads back to who opened it.</summary>
public sealed class PetPanel : UIBoxBase
{
    const string Pictures = "Image/PetPanel/{0}";

    /// <summary>The guide points at this food.</summary>
    const int FirstFood = 54004;

    UIImage? PetImg;
    UIText? NameTex, LevelTex, BuyCostValue;
    UIButton? BuyPetBtn;
    SceneObject? SkillSample, FoodSample;
    int onShowPetID;

    static PetDataHandle Pets => DataCenter.Instance.PetDataHandle;

    public override void OnCreate()
    {
        base.OnCreate();
        PetImg = GetElement<UIImage>("Pet/Img");
        NameTex = GetElement<UIText>("Pet/Name");
        LevelTex = GetElement<UIText>("Pet/Level");
        SkillSample = Object.Find("Skills/SkillItem");
        FoodSample = Object.Find("Foods/FoodItem");
        BuyPetBtn = GetButton("BuyPetBtn", Buy);
        BuyCostValue = GetElement<UIText>("BuyPetBtn/Text");
        GetButton("LeftBtn", () => Move(-1));
        GetButton("RightBtn", () => Move(1));
        GetButton("BackBtn", () => Runner.GoBack(this));
    }

    public override void OnShow()
    {
        base.OnShow();
        Open<CommonPanel>();
        onShowPetID = Pets.isInfo(Pets.curUseID) ? Pets.curUseID : Pets.StateDic.FirstOrDefault().Key;
        BindingWatcher.Instance.Watch(BindingDataBase.ClassType.PetDataHandle, RefreshUI);
        DataCenter.Instance.PlayerData.IsFirstOpenPetUI = false;
        RefreshUI(Pets);
        if (!GuideManager.IsOpen(4) && GuideManager.IsOpen(5) && Object.Find($"Foods/FoodItem{FirstFood}/FoodBtn")?.Get<UIButton>() is { } food)
            GuideManager.Instance.StartGuide(new GuidStep19GrowPet(food));
    }

    public override void OnHide()
    {
        base.OnHide();
        BindingWatcher.Instance.UnWatch(BindingDataBase.ClassType.PetDataHandle, RefreshUI);
        UIManager.Instance.GetUIPage<CommonPanel>()?.Hide();
    }

    void Move(int step)
    {
        onShowPetID = Runner.Next(Pets.StateDic.Keys, onShowPetID, step);
        RefreshUI(Pets);
    }

    void RefreshUI(object param)
    {
        RemoveDynamicElements(true, 1);
        ShowFoods();
        BuyPetBtn?.SetActive(false);
        if (!PetData.dataMap.TryGetValue(onShowPetID, out var pet)) return;
        PetImg?.SetSprit(Pictures, pet.id);
        NameTex?.SetText(pet.name);
        LevelTex?.SetText(1 + pet.exp.Count(need => Pets.GetLevel(pet.id) >= need));
        BuyPetBtn?.SetActive(!Pets.CheckStateUnlock(pet.id) && pet.costType != RunnerProp.OldRealMoney);
        BuyCostValue?.SetText(pet.costValue);
        ShowSkills(pet);
    }

    void ShowSkills(PetData pet)
    {
        foreach (var (i, (id, value)) in pet.skill.Index())
            if (SkillSample != null && PetSkillData.dataMap.TryGetValue(id, out var skill))
                AddElement<SkillItem>(SkillSample, "SkillItem" + id)?.SetSkill(
                    string.Format(Pictures, id), Pets.CheckPetSkillUnlock(pet.id, i + 1), skill.tips, pet.skillLockGrade.ElementAtOrDefault(i), value);
    }

    void ShowFoods()
    {
        foreach (var food in Pets.PetFoodDic.Keys)
            if (FoodSample != null) AddElement<PetFood>(FoodSample, "FoodItem" + food)?.SetUI(food);
    }

    void Buy()
    {
        var pet = PetData.dataMap[onShowPetID];
        if (!DataCenter.Instance.PlayerData.MinusProp(pet.costType, pet.costValue)) return;
        Pets.UnlockPet(pet.id);
        DataCenter.Instance.PetDataHandle = Pets;
        Runner.ShowGot(new() { [pet.id] = 1 });
    }
}

/// <summary>A food with what it does, and how much of it there is or what it costs.</summary>
public sealed class PetFood : UIElement
{
    public void SetUI(int food)
    {
        var (row, own) = (PetFoodData.dataMap[food], DataCenter.Instance.PetDataHandle.PetFoodDic[food]);
        var isForMoney = row.costID == RunnerProp.OldRealMoney;
        GetElement<UIButton>("FoodBtn")?.SetSprit("Image/PetPanel/{0}", food);
        GetElement<UIText>("Effect")?.SetText(isForMoney ? "等级+1" : $"经验+{row.expAdd}");
        var icon = GetElement<UIImage>("CostType");
        icon?.SetSprit(ImagePathDef.DLCOMMONPATH, row.costID);
        icon?.SetActive(own <= 0 && !isForMoney);
        GetElement<UIText>("CostValue")?.SetText(own > 0 || isForMoney ? $"库存：  {own}" : $"      {row.costValue}");
        Show();
    }
}
