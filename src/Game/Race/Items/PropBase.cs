namespace FiveLanes.Game;

/// <summary>A thing that acts when a racer drives through it.</summary>
public class PropBase : ItemBase
{
    /// <summary>Groups of volumes: the second replaces the first for a racer with a shield.</summary>
    const string ColliderNode = "Collider", ColliderHeadNode = "ColliderHead";

    /// <summary>Has other volumes for a racer with a shield, when he is nearer than this.</summary>
    public bool HitAwayInvincible;
    public float HitAwayDis;

    bool HitAwayState;

    public override void Init()
    {
        base.Init();
        SetHitAway(false);
        foreach (var collider in Model.GetAllBelow<BaseCollider>(inactive: true)) collider.Init(this);
    }

    protected override void UpdateState(float deltaTime, Vector3 pos, int state)
    {
        aniBase.UpdateBehaviour(deltaTime, pos, state);
        if (!HitAwayInvincible || V3DISTANCE >= HitAwayDis) return;
        var shielded = state.Has(RoleSkills.Invincible);
        if (shielded != HitAwayState) SetHitAway(shielded);
    }

    void SetHitAway(bool away)
    {
        HitAwayState = away;
        Model.Find(ColliderNode)?.SetActive(!away);
        Model.Find(ColliderHeadNode)?.SetActive(away);
    }
}
