namespace FiveLanes.Game;

/// <summary>Goes through the runner game's roles one by one: the player takes one of his own, or buys the one that he sees.</summary>
public abstract class RoleChoicePanel : UIBoxBase
{
    UIImage? RoleImg;
    UIText? RoleName, UpRoleText;

    /// <summary>The role on show.</summary>
    protected int OnshowRoleID { get; private set; }

    static RoleDataHandle Roles => DataCenter.Instance.RoleDataHandle;

    protected bool IsOwned => Roles.CheckStateUnlock(OnshowRoleID);

    public override void OnCreate()
    {
        base.OnCreate();
        RoleImg = GetElement<UIImage>("Role/Img");
        RoleName = GetElement<UIText>("Role/Name");
        UpRoleText = GetElement<UIText>("UpRolebtn/Text");
        GetButton("UpRolebtn", TakeOrBuy);
        GetButton("LeftBtn", () => Move(-1));
        GetButton("RightBtn", () => Move(1));
    }

    public override void OnShow()
    {
        base.OnShow();
        OnshowRoleID = Roles.curUseID;
        RefreshOnShowRole(Roles);
        BindingWatcher.Instance.Watch(BindingDataBase.ClassType.RoleDataHandle, RefreshOnShowRole);
    }

    public override void OnHide()
    {
        base.OnHide();
        BindingWatcher.Instance.UnWatch(BindingDataBase.ClassType.RoleDataHandle, RefreshOnShowRole);
    }

    void Move(int step) => Choose(Runner.Next(Roles.StateDic.Keys, OnshowRoleID, step));

    protected void Choose(int role)
    {
        OnshowRoleID = role;
        RefreshOnShowRole(Roles);
    }

    protected virtual void RefreshOnShowRole(object param)
    {
        RoleImg?.SetSprit(ImagePathDef.VSPANELPATH, $"player_{OnshowRoleID}");
        RoleName?.SetText(CMRoleInfoData.dataMap.GetValueOrDefault(OnshowRoleID)?.pName ?? "");
        UpRoleText?.SetText(!IsOwned ? "买下" : OnshowRoleID == Roles.curUseID ? "上场中" : "上场");
    }

    void TakeOrBuy()
    {
        if (!IsOwned) AskToBuy();
        else
        {
            Roles.curUseID = OnshowRoleID;
            DataCenter.Instance.RoleDataHandle = Roles;
        }
    }

    // Buying

    void AskToBuy()
    {
        var price = RoleData.dataMap[OnshowRoleID];
        if (price.costType == 0) return;
        var text = $"是否花费<color=#3A5FCD>{DLPropData.dataMap[price.costType].tips}{price.costValue}</color>购买该角色？";
        Open<DLTipPanel>(new TipData(EnumDataDef.TipType.ConfirmCancle, text, this))?.OnTipConfirm = _ => Buy(price);
    }

    void Buy(RoleData role)
    {
        if (Runner.Pay(role.costType, role.costValue)) Runner.Reward(new() { [role.id] = 1 });
    }
}
