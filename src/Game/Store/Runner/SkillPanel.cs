namespace FiveLanes.Game;

/// <summary>Sells the highest level of a role; opened with the purchase, which chooses the row.</summary>
public sealed class SkillPanel : PaidPackagePanel
{
    /// <summary>For whom levels are ordered; the page may show another role when the bill comes.</summary>
    readonly Queue<int> roles = [];

    protected override IReadOnlyDictionary<int, int> Orders { get; } = new Dictionary<int, int>();

    protected override int RowId => (int)GConOB.ppInfo.payAction switch { 2 => 52, 3 => 53, 7 => 54, _ => 0 };

    protected override void Take()
    {
        roles.Enqueue(GConOB.ppInfo.OnshowRoleID);
        base.Take();
    }

    protected override void AddMore()
    {
        var id = roles.TryDequeue(out var ordered) ? ordered : GConOB.ppInfo.OnshowRoleID;
        if (RoleLevelData.dataMap.TryGetValue(id, out var role)) DataCenter.Instance.PlayerData.UpLevel(role.id, role.maxID, role.maxID - role.id);
    }

    public override void onPurchaseFailed()
    {
        base.onPurchaseFailed();
        roles.TryDequeue(out _);
    }
}
