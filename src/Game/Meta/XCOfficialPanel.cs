namespace FiveLanes.Game;

/// <summary>
/// A gift for those who follow the game's account, once. The page shows the account's code; when the player comes back to the
/// game, the server says whether they follow.
/// </summary>
public sealed class XCOfficialPanel : UIBoxBase
{
    const string CODE_URL = "/gongzhonghao/erweima.php", CHECK_URL = "/gongzhonghao/check.php";

    // After each return to the game the server is asked this many times, with this many seconds between.
    const int Checks = 2;
    const float CheckDelay = 3;

    /// <summary>Longest side of the code's picture.</summary>
    const int LargestPicture = 1024;

    /// <summary>States of OfficialPanelOut.</summary>
    const int Seen = 1, Away = 2, Returned = 3;

    static readonly Dictionary<int, int> Gift =
        new() { [20001] = 20, [20002] = 20, [20003] = 20, [20004] = 22000, [20005] = 350, [20006] = 24, [20011] = 20 };

    UIButton? mBtnRefresh;
    UIImage? mCodeImg;
    SceneObject? mUILoading;
    Routine? mCheck;
    bool mIsRefreshing, mHasFocus;

    static PlayerData Player => DataCenter.Instance.PlayerData;

    /// <summary>Opens the page if this edition offers it here and the gift wasn't taken yet.</summary>
    /// <param name="place">Bit of <see cref="SystemCaller.OfficialAccount_Control"/>.</param>
    public static void Offer(int place)
    {
        if ((SystemCaller.Instance.OfficialAccount_Control & place) != 0 && RCPlayerData.Instance.WeChatGift == 0) Open<XCOfficialPanel>();
    }

    public override void OnCreate()
    {
        base.OnCreate();
        mCodeImg = GetElement<UIImage>("Content/Code");
        mUILoading = Object.Find("Content/Loading");
        mBtnRefresh = GetButton("Content/BtnRefresh", RequestToGetCode);
        GetButton("Content/BtnAdd", () => SystemCaller.Instance.GetWeChat());
        GetButton("Content/BtnClose", Hide);
    }

    public override void OnShow()
    {
        base.OnShow();
        mHasFocus = SystemManager.Instance.GetApplicationFocus();
        mUILoading?.SetActive(false);
        mBtnRefresh?.SetActive(false);
        if (Player.OfficialPanelOut == 0) SetOut(Seen);
        RequestToGetCode();
    }

    public override void OnHide()
    {
        base.OnHide();
        Player.OfficialPanelOut = Away;
    }

    /// <summary>The account's page was opened outside the game.</summary>
    public void OpenWebSite()
    {
        if (Player.OfficialPanelOut == Seen) SetOut(Away);
    }

    static void SetOut(int state)
    {
        Player.OfficialPanelOut = state;
        Player.SaveConfigData();
    }

    protected override void Update()
    {
        var had = mHasFocus;
        mHasFocus = SystemManager.Instance.GetApplicationFocus();
        if (had && !mHasFocus) OpenWebSite();
        else if (mHasFocus && (!had || Player.OfficialPanelOut == Away) && mCheck is not { Done: false })
        {
            SetOut(Returned);
            mCheck = StartRoutine(Check());
        }
    }

    // The code

    void RequestToGetCode()
    {
        if (mIsRefreshing) return;
        SetRefreshing(true);
        Ask(CODE_URL, answer =>
        {
            var address = answer == null ? null : HttpDataBase.RawJsonToObject<CodeData>(answer)?.imgUrl;
            // Goes on when the page is closed.
            GameInterface.Instance.DoRoutine(_ => RefreshCode(address ?? ""));
        });
    }

    IEnumerator<Wait> RefreshCode(string address)
    {
        using var transfer = Transfer.Get(address);
        while (!transfer.IsDone) yield return Wait.Tick;
        var picture = ReadPicture(transfer.Bytes);
        if (picture != null) mCodeImg?.SetSprit(picture);
        SetRefreshing(false);
        mBtnRefresh?.SetActive(picture == null);
    }

    void SetRefreshing(bool on)
    {
        mIsRefreshing = on;
        mBtnRefresh?.SetColor(on ? new(0.5f, 0.5f, 0.5f) : Color.White);
    }

    /// <summary>Null when the bytes are no picture, or too large a one.</summary>
    static Texture? ReadPicture(byte[] bytes)
    {
        if (bytes.Length == 0) return null;
        var file = Path.Combine(World.Current.SaveFolder, "follow.png");
        try
        {
            SafeFile.Write(file, bytes);
            var picture = Texture.FromFile(file, "follow");
            return picture is { Width: > 0 and <= LargestPicture, Height: > 0 and <= LargestPicture } ? picture : null;
        }
        catch (Exception error) when (error is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Log.Error("the account's code", error);
            return null;
        }
    }

    // Whether the player follows

    IEnumerator<Wait> Check()
    {
        mUILoading?.SetActive(true);
        for (var check = 0; check < Checks; check++)
        {
            yield return Wait.RealSeconds(CheckDelay);
            var (isAnswered, answer) = (false, (string?)null);
            Ask(CHECK_URL, text => (isAnswered, answer) = (true, text), Player.WeChatGift);
            while (!isAnswered) yield return Wait.Tick;

            var data = answer == null ? null : HttpDataBase.RawJsonToObject<OfficialData>(answer);
            if (data is { Result: not (1001 or 1002 or 1003) })
            {
                UIManager.Instance.ShowTip("正在重新验证，请稍后");
                continue;
            }
            mUILoading?.SetActive(false);
            if (data != null) GetProp();
            else UIManager.Instance.ShowTip(answer == null ? "无法连接网络，请检查网络..." : "未知错误");
            yield break;
        }
        yield return Wait.RealSeconds(CheckDelay);
        mUILoading?.SetActive(false);
        UIManager.Instance.ShowTip("无法获取验证结果,请重新进行关注操作");
    }

    void GetProp()
    {
        if (Player.WeChatGift != 0 || RCPlayerData.Instance.WeChatGift != 0)
        {
            UIManager.Instance.ShowTip("您已经领取过礼包", then: Report);
            return;
        }
        Purse.Give(Gift, () => RCPlayerData.Instance.WeChatGift = 1);
        Player.WeChatGift = 1;
        Player.SaveConfigData();
        UIManager.Instance.ShowTip(_ => Report(), null, EnumDataDef.TipType.WeChatGift,
            "获取道具:护盾x20,磁铁x20,冲刺x20,金币x22000,钻石x350,体力x24,复活x20");
    }

    /// <summary>Tells the server that the gift was given.</summary>
    void Report()
    {
        Ask(CHECK_URL, _ => { }, isGain: 1);
        Hide();
    }

    /// <param name="answer">Gets null when the server can't be reached.</param>
    static void Ask(string path, Action<string?> answer, int isGain = 0)
    {
        if (Servers.Find(Servers.Official) is not { } server)
        {
            answer(null);
            return;
        }
        HttpRequestManager.Instance.CreatePostRequest(server + path, new UserData { isGain = isGain }.ToJson(), (type, request) =>
        {
            HttpRequestManager.Instance.RemoveRequest(request.pId);
            if (request.pIsError) Log.Error("请求回调失败");
            answer(type == EHttpResultType.Success ? request.pResultText : null);
        }, needBlock: true);
    }
}
