namespace FiveLanes.Game;

/// <summary>Praises a good blow.</summary>
public sealed class DLPerfectUIPanel : UIBoxBase
{
    /// <summary>Number of the highest praise, which is spoken too.</summary>
    const int Best = 3;

    UITweenPosition? TweenPos;
    UIImage? Picture;

    public override void OnCreate()
    {
        base.OnCreate();
        Picture = GetElement<UIImage>("Image");
        TweenPos = Picture?.Object.Get<UITweenPosition>();
    }

    public void PlayAnimation()
    {
        var praise = RandomHelper.GetRandom(1, Best + 1);
        Picture?.SetSprit("Image/DLPerfectUI/Perfect_{0}", praise);
        if (praise == Best) RunnerPages.PlaySound(AudioNameDef.haolihai);
        PlayTweener(TweenPos);
    }
}
