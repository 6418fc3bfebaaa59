namespace FiveLanes.Game;

/// <summary>Cheers up a player who has drawn nothing.</summary>
public sealed class UILoseWarning : UIElement
{
    const int FirstPicture = 22, LastPicture = 26;

    UIImage? mWarningText;

    public override void OnCreate()
    {
        base.OnCreate();
        mWarningText = GetElement<UIImage>("set/word");
    }

    public override void OnShow()
    {
        base.OnShow();
        RandomWarning();
    }

    public void RandomWarning() => mWarningText?.SetSprit("Image/Gambling/Lose/cp_dk{0}", RandomHelper.GetRandom(FirstPicture, LastPicture + 1));
}
