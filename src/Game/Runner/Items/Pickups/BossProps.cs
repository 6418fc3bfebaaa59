namespace FiveLanes.Game;

/// <summary>Calls a boss.</summary>
public sealed class BossProp : PropsBase
{
    public int CreateBossId;

    public BossProp() => pItemType = EItemType.Boss;

    protected override void OnPick() => BossManager.Instance.CreateBoss(CreateBossId);
}

/// <summary>Thrown by a boss; some can be sent back at it.</summary>
public sealed class KaeshiBomb : PropsBase
{
    public bool CanKaeshi;
    public int Damage = 10;

    public KaeshiBomb() => isCanBeAbsorb = false;

    protected override void OnInit()
    {
        base.OnInit();
        Object.Find("Back")?.SetActive(CanKaeshi);
    }

    protected override void OnPick()
    {
        if (CanKaeshi) BossManager.Instance.pBoss?.BeAttack(Damage);
    }
}
