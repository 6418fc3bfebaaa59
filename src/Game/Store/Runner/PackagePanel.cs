namespace FiveLanes.Game;

/// <summary>Offers a package of <see cref="Shopdata"/>. The player gets its things at once, and the page closes a moment later.</summary>
public abstract class PackagePanel : DialogPage
{
    const string Icons = "Image/CommonIcon/{0}", Prices = "Image/ShopPanel/{0}";

    SceneObject? claimEffect;

    /// <summary>The player has pressed the button, and it counts once.</summary>
    protected bool SureClick { get; set; }

    protected PackagePaymentInfo ppInfo { get; private set; } = new();

    protected virtual int RowId => ppInfo.ShopID;
    protected Shopdata? Row => Shopdata.dataMap.GetValueOrDefault(RowId);

    /// <summary>What is in it.</summary>
    protected virtual Dictionary<int, int> Items => Row?.getItem ?? [];

    /// <summary>The button was pressed: it is a present unless a page sells it.</summary>
    protected virtual void Take()
    {
        RunnerPurse.Give(Items);
        Finish();
    }

    public override void OnCreate()
    {
        base.OnCreate();
        FindElement<UIButton>("CancelBtn")?.OnBindEventClick(_ => Hide()); // presents can only be taken
        GetButton("SureBtn", () =>
        {
            if (SureClick) return;
            SureClick = true;
            Take();
        });
        claimEffect = Object.Find("BG/Effect3");
        foreach (var particles in Object.GetAllBelow<Particles>(inactive: true)) particles.RealTime = true;
    }

    public override void SetStateData(object? data, UIBoxBase? prePanel)
    {
        base.SetStateData(data, prePanel);
        ppInfo = data as PackagePaymentInfo ?? new();
        RemoveDynamicElements(true, 1);
        RunnerPages.ShowItems(this, Items);
        if (Row is not { } row) return;
        Show("BG/BG2", Icons, row.baseMapId);
        Show("BGTitle", Icons, row.giftTitleId);
        Show("PayInfo", Prices, row.costHintId);
        Show("InfoDetail", Icons, row.artId);
        Show("AdInfo", Icons, row.adInfo);
    }

    /// <summary>Without a number the template's own picture stays.</summary>
    void Show(string slot, string path, int picture) =>
        Object.Find(slot)?.Get<Picture>()?.Override = picture == 0 ? null : ObjectLoader.GetSpriteBySpriteHolder(string.Format(path, picture));

    public override void OnShow()
    {
        base.OnShow();
        SureClick = false;
        claimEffect?.SetActive(false);
    }

    /// <summary>Closes a moment after the player has got the things.</summary>
    protected void Finish(Action? closed = null)
    {
        claimEffect?.SetActive(true);
        StartRoutine(Close());

        IEnumerator<Wait> Close()
        {
            yield return Wait.RealSeconds(GameGlobalData.Instance.multipleGiftVanishTime);
            Hide();
            closed?.Invoke();
        }
    }
}

/// <summary>A present. Totems are only in it while their activity is open.</summary>
public sealed class FreePackagePanel : PackagePanel
{
    const int TotemActivity = 3;

    protected override bool StopsTime => false;

    protected override Dictionary<int, int> Items =>
        base.Items.Where(item => item.Key != RunnerProp.OldTotem || DataCenter.Instance.PlayerData.ActivityIndexControl(TotemActivity)).ToDictionary();
}

/// <summary>A present in the middle of a run. It comes once for the button, and once more when the page closes.</summary>
public sealed class FreeTwoPackagePanel : PackagePanel
{
    public override void OnHide()
    {
        base.OnHide();
        RunnerPurse.Give(Items);
    }
}
