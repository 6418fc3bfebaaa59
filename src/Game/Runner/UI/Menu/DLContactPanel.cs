namespace FiveLanes.Game;

/// <summary>Asks the winner of a real thing for a telephone number, and claims the thing.</summary>
public sealed class DLContactPanel : UIBoxBase
{
    /// <summary>Activities with such prizes.</summary>
    public const int Eggs = 0, Turntable = 1, EggExchange = 2, Code = 3;

    /// <summary>What the server calls them.</summary>
    static readonly string[] Activities =
        [ActivityOnlineCtl.GoldenEgg, ActivityOnlineCtl.RoundZhuanPan, ActivityOnlineCtl.SummerActivity, ActivityOnlineCtl.ExChange];

    Action<bool>? saction;
    InputField? inputPhone;
    UIImage? propImg;
    UIText? InfoTxt;
    int Activit_IndexID;

    /// <summary>A claim is on its way.</summary>
    bool isInAction;

    public override void OnCreate()
    {
        base.OnCreate();
        inputPhone = Object.Find("PhoneInputField")?.Get<InputField>();
        propImg = GetElement<UIImage>("PropImg");
        InfoTxt = GetElement<UIText>("InfoTxt");
        GetButton("CloseBtn", () => { if (!isInAction) Hide(); });
        GetButton("Sure", Claim);
    }

    /// <summary>Gives what was won and shows it; asks for the telephone number when it is a real thing.</summary>
    /// <param name="give">Gives the things that the player's record can hold, in one step of the purse.</param>
    public static void Award(Dictionary<int, int> items, int activityId, Action<Dictionary<int, int>> give)
    {
        if (!IsReal(items))
        {
            give(items);
            ShowDLGetPropPanel.Init(items);
        }
        else Open<DLContactPanel>(form => form.Setdata(UIManager.Instance.DictionFirstKey(items), claimed => { if (claimed) give([]); }, activityId));
    }

    public static bool IsReal(Dictionary<int, int> items) => UIManager.Instance.isRealProp(items.Keys.First());

    /// <summary>The caller shows the page afterwards.</summary>
    /// <param name="index">The prize.</param>
    /// <param name="saction">Called once: true when it was claimed, false when the page closes without that.</param>
    public void Setdata(int index, Action<bool>? saction, int activityId)
    {
        (this.saction, Activit_IndexID) = (saction, activityId);
        inputPhone?.Value = "";
        InfoTxt?.SetText($"恭喜在活动中获得{DLPropData.dataMap.GetValueOrDefault(index)?.tips}奖品!");
        propImg?.SetSprit(ImagePathDef.DLCOMMONPATH, index);
    }

    public override void OnHide()
    {
        base.OnHide();
        isInAction = false;
        Tell(false);
    }

    void Claim()
    {
        if (isInAction) return;
        var phone = inputPhone?.Value ?? "";
        if (!UIManager.Instance.IsPhoneNum(phone))
        {
            RunnerPages.Say("请输入有效的手机号!");
            return;
        }
        isInAction = true;
        var server = ActivityOnlineCtl.Instance;
        server.ServerContextInfo(phone, "", "");
        server.ServerAction(Activities.ElementAtOrDefault(Activit_IndexID) ?? "", answered =>
        {
            isInAction = false;
            if (answered && server.b_Successful)
            {
                Tell(true);
                Hide();
            }
            else RunnerPages.Say("暂时无法连接服务器,请稍后再试!");
        });
    }

    void Tell(bool isClaimed) => CallOnce(ref saction, isClaimed);
}
