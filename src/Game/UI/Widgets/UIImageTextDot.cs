namespace FiveLanes.Game;

/// <summary>An item with its number and a shine around it.</summary>
public sealed class UIImageTextDot : UIImage
{
    const string Shine = "Prefabs/Effects/40088";

    UIImage? conImg;
    UIText? tfText;
    SceneObject? EffectTf;

    public override void OnCreate()
    {
        base.OnCreate();
        conImg = GetElement<UIImage>("conImg");
        tfText = GetElement<UIText>("Text");
        EffectTf = Object.Find("Effect");
    }

    public void refresh(string pathImg, int ImgName, string count)
    {
        conImg?.SetSpritWithActive(pathImg + ImgName);
        tfText?.SetText(DLGameGlobalData.Instance.skillPropAddString + count);
        if (EffectTf is { Children.Count: 0 }) MiscUIAnimationManager.Instance.PlayEffect(EffectTf, Shine, Vector3.One, loop: true);
    }
}
