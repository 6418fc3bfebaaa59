namespace FiveLanes.Game;

/// <summary>The stage behind the menu, with the chosen driver and vehicle.</summary>
public sealed class CMMainScene : UIBoxBase
{
    SceneObject? mTransEffectCar;

    /// <summary>While the page shows.</summary>
    public CJRoleManage? pRoleManager { get; private set; }

    public UIRawImage? pRawImgRole { get; private set; }
    public UIRawImage? pRawImgShadow { get; private set; }
    public UIImage? pImgCar { get; private set; }

    public override void OnCreate()
    {
        base.OnCreate();
        pRawImgRole = GetElement<UIRawImage>("BG/RawImgs/Role");
        pRawImgShadow = GetElement<UIRawImage>("BG/RawImgs/Shadow");
        pImgCar = GetElement<UIImage>("BG/RawImgs/Car");
        mTransEffectCar = Object.Find("CarEffect");
    }

    public override void OnShow()
    {
        base.OnShow();
        var thing = new SceneObject("CJRoleManager");
        pRoleManager = thing.Add<CJRoleManage>();
        thing.SetActive(false);
        pRoleManager.Init();
    }

    public override void OnHide()
    {
        base.OnHide();
        pRoleManager?.Destroy();
        pRoleManager = null;
    }

    /// <summary>Shows the vehicle's effect of this name, and no other.</summary>
    public void DisplayCarEffect(string name)
    {
        foreach (var effect in mTransEffectCar?.Children ?? []) effect.SetActive(effect.Name == name);
    }

    /// <summary>Lets the effect go on, or stand still as it is.</summary>
    public void MoveCarEffect(bool moves)
    {
        foreach (var tween in mTransEffectCar?.GetAllBelow<UITweenerBase>() ?? []) tween.Enabled = moves;
    }
}
