namespace FiveLanes.Game;

/// <summary>Offers a package of <see cref="Shopdata"/>. The player gets its things at once, and the page closes a moment later.</summary>
public abstract class PackagePanel : DialogPage
{
    const string Icons = "Image/CommonIcon/{0}", Prices = "Image/ShopPanel/{0}";

    public GiftControlObject GConOB { get; } = new();

    protected virtual int RowId => GConOB.ppInfo.ShopID;
    protected Shopdata? Row => Shopdata.dataMap.GetValueOrDefault(RowId);

    /// <summary>What is in it.</summary>
    protected virtual Dictionary<int, int> Items => Row?.getItem ?? [];

    /// <summary>The button was pressed.</summary>
    protected abstract void Take();

    public override void OnCreate()
    {
        base.OnCreate();
        GConOB.Init(this);
        GConOB.TXTID = FindElement<UIText>("ID");
        FindElement<UIButton>("CancelBtn")?.OnBindEventClick(_ => Hide()); // presents can only be taken
        GetButton("SureBtn", () =>
        {
            if (GConOB.SureClick) return;
            GConOB.SureClick = true;
            Take();
        });
    }

    public override void SetStateData(object? data, UIBoxBase? prePanel)
    {
        base.SetStateData(data, prePanel);
        GConOB.ppInfo = data as PackagePaymentInfo ?? new();
        GConOB.TXTID?.SetText(GConOB.ppInfo.ShopID);
        RemoveDynamicElements();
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
        Object.Find(slot)?.Get<Picture>()?.Override = picture == 0 ? null : UIImage.Load(string.Format(path, picture));

    public override void OnShow()
    {
        base.OnShow();
        (GConOB.SureClick, GConOB.ShowTime) = (false, null);
        GConOB.StartEffect();
    }

    public override void OnHide()
    {
        base.OnHide();
        GConOB.StopEffect();
    }

    protected override void Update() => GConOB.TimeControl();

    /// <summary>Closes a moment after the player has got the things.</summary>
    protected void Finish(Action? closed = null)
    {
        GConOB.PlayGetEffect();
        GConOB.ShowTime = Timer.CreateTimer(GConOB.showTime, _ =>
        {
            Hide();
            closed?.Invoke();
        }, null);
    }
}
