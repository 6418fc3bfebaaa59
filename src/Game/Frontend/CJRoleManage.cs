namespace FiveLanes.Game;

/// <summary>The roles of the menu scene, of which one shows at a time.</summary>
public sealed class CJRoleManage : Component
{
    public UICarManager? pCarManager { get; private set; }

    /// <param name="key">The role's id.</param>
    public void ActiveModel(string key) { }

    /// <summary>Id of the role that shows.</summary>
    public string GetCurModelName() => "1101";
}
