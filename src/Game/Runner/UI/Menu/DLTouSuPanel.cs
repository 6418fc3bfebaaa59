namespace FiveLanes.Game;

/// <summary>The runner game's complaint form; it also checks the telephone number.</summary>
public sealed class DLTouSuPanel : CMComplaintPanel
{
    protected override string? Missing(string message, string name, string phone) =>
        message == "" ? "请您输入投诉的信息!" : name == "" ? "请您输入用户名!" : !UIManager.Instance.IsPhoneNum(phone) ? "请您输入联系电话!" : null;
}
