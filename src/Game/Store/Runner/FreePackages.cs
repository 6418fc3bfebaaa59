namespace FiveLanes.Game;

/// <summary>A package for nothing.</summary>
public abstract class PresentPanel : PackagePanel
{
    protected override void Take()
    {
        FreePackageSendCoods();
        Finish();
    }

    /// <summary>Gives what is in it.</summary>
    public void FreePackageSendCoods() => RunnerPurse.Give(Items);
}

/// <summary>A present. Totems are only in it while their activity is open.</summary>
public sealed class FreePackagePanel : PresentPanel
{
    protected override bool StopsTime => false;

    protected override Dictionary<int, int> Items =>
        base.Items.Where(item => item.Key != RunnerProp.OldTotem || DataCenter.Instance.PlayerData.ActivityIndexControl((int)OnlineActivity.CubeZhuanPan)).ToDictionary();
}

/// <summary>A present in the middle of a run. It comes once for the button, and once more when the page closes.</summary>
public sealed class FreeTwoPackagePanel : PresentPanel
{
    public override void OnHide()
    {
        base.OnHide();
        FreePackageSendCoods();
    }
}
