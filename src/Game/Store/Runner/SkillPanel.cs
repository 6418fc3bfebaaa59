namespace FiveLanes.Game;

/// <summary>Sells the highest level of a role; opened with the purchase, which chooses the row.</summary>
public sealed class SkillPanel : PaidPackagePanel
{
    protected override IReadOnlyDictionary<int, int> Orders { get; } = new Dictionary<int, int>();

    protected override int RowId => (int)GConOB.ppInfo.payAction switch { 2 => 52, 3 => 53, 7 => 54, _ => 0 };

    protected override void AddMore(PackagePaymentInfo bought)
    {
        if (RoleLevelData.dataMap.TryGetValue(bought.OnshowRoleID, out var role)) DataCenter.Instance.PlayerData.UpLevel(role.id, role.maxID, role.maxID - role.id);
    }
}
