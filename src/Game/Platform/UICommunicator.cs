namespace FiveLanes.Game;

/// <summary>
/// What the platform may tell the game, one operation for each message. They trust their text, and some give away goods,
/// so nothing outside the game can call them.
/// </summary>
public sealed class UICommunicator : Component
{
    /// <summary>Items and drivers that a message may bring.</summary>
    static readonly int[] Gifts = [20001, 20002, 20003, 20004, 20005, 20006, 20011, 20016, 20024, 2101, 3101, 4101, 5101];

    /// <summary>What a purchase unlocks for good: rows of the shop, drivers.</summary>
    static readonly Dictionary<EIAPAction, (int[] Rows, int[] Drivers)> Lasting = new()
    {
        [EIAPAction.XCRoleTecChan] = ([23], [4101]),
        [EIAPAction.XCRoleKorvel] = ([22], [3101]),
        [EIAPAction.HeroAssmbly] = ([13, 21, 22], [2101, 3101]),
        [EIAPAction.NewPackage] = ([15], []),
        [EIAPAction.LimitTimePackage] = ([16], []),
    };

    public static UICommunicator? instance => World.Current.Find<UICommunicator>();

    protected override void OnCreated()
    {
        if (instance.Alive())
        {
            Object.Destroy();
            return;
        }
        World.Current.SetSingle(this);
        Object.SurvivesLoads = true;
    }

    internal void OnBillingFinish(string bill) => PurchaseManager.Instance.ProcessBill(bill);

    internal void CloseDialog() => TimeManager.Instance.GameResumeSpecial(this);
    internal void QuitGameUIPanel() => TimeManager.Instance.GameResumeSpecial(this);

    internal void GamePause()
    {
        SystemManager.Instance.OnApplicationFocus(false);
        TimeManager.Instance.GamePauseSpecial(this);
    }

    internal void GameContinue()
    {
        SystemManager.Instance.OnApplicationFocus(true);
        TimeManager.Instance.GameResumeSpecial(this);
    }

    /// <param name="text">Item id and count, as in "20004:200"; anything else gives nothing.</param>
    internal void ActivityGift(string text)
    {
        if (isGiftUseful(text) && Gift(text) is var gift) Purse.Give(new() { [gift.Id] = gift.Count });
    }

    internal void ActionPackageSendCoods(string text) => ActivityGift(text);

    /// <summary>Whether a text names something that can be given.</summary>
    public static bool isGiftUseful(string text) => Gift(text) is { Count: > 0 } gift && Gifts.Contains(gift.Id);

    static Amount Gift(string text) =>
        text.Split(':') is [var id, var count] && isNumeric(id) && isNumeric(count) ? new(int.Parse(id), int.Parse(count)) : default;

    /// <summary>Whether a text is a whole number.</summary>
    public static bool isNumeric(string text) => int.TryParse(text, out _);

    internal void SetBuyInfo_Start() => SystemCaller.Instance.SetBuyInfo_Use = 1;

    /// <summary>Gives again what the player has bought before.</summary>
    /// <param name="text">Number of the <see cref="EIAPAction"/>.</param>
    internal void GamePayBackCall(string text)
    {
        var (record, now) = (RCPlayerData.Instance, DateText.Of(TimeManager.Instance.pNewDate));
        var action = int.TryParse(text, out var number) ? (EIAPAction)number : EIAPAction.Nothing;
        switch (action)
        {
            case EIAPAction.WoPackage: record.WOPackTime = record.WOSilentTime = now; break;
            case EIAPAction.MMPackage: record.MMPackTime = now; break;
            case EIAPAction.EGPackage: record.EGPackTime = now; break;
            default:
                if (!Lasting.TryGetValue(action, out var bought)) break;
                foreach (var row in bought.Rows) record.SetShopLimit(row);
                foreach (var driver in bought.Drivers) record.AddAll(driver, 1);
                break;
        }
        RCUILogic.Instance.SetPlayerData(record);
    }

    /// <summary>State of the first operator's special pack, 1 to 3.</summary>
    internal void WoSilentUserCheck(string text)
    {
        if (!int.TryParse(text, out var state)) return;
        RCPlayerData.Instance.pSpecialPacks17 = state is >= 1 and <= 3 ? state : 0;
        RCPlayerData.Instance.Save();
    }

    /// <param name="text">Seven parts, or the first five. The first three identify the device and are not kept.</param>
    internal void PhoneBaseInformation(string text)
    {
        if (text.Split(',') is not { Length: 5 or 7 } parts) return;
        var client = ActivityOnlineCtl.Instance;
        (client.Phone_versionCode, client.Phone_channelid) = (parts[3], parts[4]);
        if (parts.Length == 7) (client.Phone_model, client.Phone_system) = (parts[5], parts[6]);
    }

    internal void SetPhoneType(string text)
    {
        if (int.TryParse(text, out var type)) ActivityOnlineCtl.Instance.Phone_Type = type;
    }

    /// <summary>Up to five characters for the corner of the gift page.</summary>
    internal void SetAddcharacters(string text) => ActivityOnlineCtl.Instance.AddChars = text;

    internal void OpenWebSite() => GameStateManager.Instance.pCurrentGS?.CreateAndGetUIPage<XCOfficialPanel>()?.OpenWebSite();

    // Keys of a remote control
    internal void AvailableLeft() => EventRemoteManager.Instance.SetLeftArrow();
    internal void AvailableRight() => EventRemoteManager.Instance.SetRightArrow();
    internal void AvailableUp() => EventRemoteManager.Instance.SetUpArrow();
    internal void AvailableDown() => EventRemoteManager.Instance.SetDownArrow();
    internal void AvailableLeftUp() => EventRemoteManager.Instance.SetLeftArrowUp();
    internal void AvailableRightUp() => EventRemoteManager.Instance.SetRightArrowUp();
    internal void AvailableUpUp() => EventRemoteManager.Instance.SetUpArrowUp();
    internal void AvailableDownUp() => EventRemoteManager.Instance.SetDownArrowUp();
    internal void AvailableBack() => EventRemoteManager.Instance.SetBackArrow();
    internal void AvailableSure() => EventRemoteManager.Instance.SetSureArrow();
}
