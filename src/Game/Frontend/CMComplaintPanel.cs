namespace FiveLanes.Game;

/// <summary>Writes to those who made the game. What couldn't be sent is there again when the page opens the next time.</summary>
public sealed class CMComplaintPanel : UIBoxBase
{
    const string FORMATMAIL = "咨询邮箱:{0}";

    InputField? mInputMsg, mInputName, mInputPhone;
    UIText? mTxtMail;
    bool mIsUnsent;

    public override void OnCreate()
    {
        base.OnCreate();
        mInputMsg = Object.Find("InputMsg")?.Get<InputField>();
        mInputName = Object.Find("InputName")?.Get<InputField>();
        mInputPhone = Object.Find("InputPhone")?.Get<InputField>();
        mTxtMail = GetElement<UIText>("TxtMail");
        GetElement<UIButton>("CloseContent/BtnClose")?.OnBindEventClick(_ =>
        {
            mIsUnsent = false;
            Hide();
        });
        GetElement<UIButton>("BtnSure")?.OnBindEventClick(_ => Send());
        GetElement<UIButton>("BtnQQ")?.OnBindEventClick(_ =>
        {
            Hide();
            SystemCaller.Instance.TouShuQQUI_Show();
        });
        GetElement<UIButton>("BtnPhone")?.OnBindEventClick(_ =>
        {
            Hide();
            SystemCaller.Instance.TouShuPhoneUI_Show();
        });
    }

    public override void OnShow()
    {
        base.OnShow();
        var mail = SystemCaller.Instance.TouShuQQEmail;
        mTxtMail?.SetText(string.Format(FORMATMAIL, mail));
        mTxtMail?.SetActive(mail != "");
        if (!mIsUnsent)
            foreach (var field in new[] { mInputMsg, mInputName, mInputPhone }) field?.Value = "";
    }

    void Send()
    {
        var (message, name, phone) = (mInputMsg?.Value ?? "", mInputName?.Value ?? "", mInputPhone?.Value ?? "");
        if (message == "") UIManager.Instance.ShowTip("投诉信息框内容不能为空");
        else if (name == "") UIManager.Instance.ShowTip("用户名信息内容不能为空");
        else if (phone == "") UIManager.Instance.ShowTip("用户电话信息内容不能为空");
        else
        {
            Hide();
            mIsUnsent = true;
            ActivityOnlineCtl.Instance.TouShuContextInfo(phone, name, message);
            ActivityOnlineCtl.Instance.TouShuAction(sent =>
            {
                mIsUnsent = !sent;
                UIManager.Instance.ShowTip(sent ? "已收到投诉,谢谢您的反馈,我们将尽快回复!" : "网络异常,请稍后再试!");
            });
        }
    }
}
