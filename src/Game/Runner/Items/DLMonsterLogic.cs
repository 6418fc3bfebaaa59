namespace FiveLanes.Game;

/// <summary>What a monster beside the road does when the runner comes near.</summary>
public abstract class DLMonsterLogic : LogicBase
{
    protected MonsterBase? mAttachObstacle { get; private set; }

    public void AttachMonster(MonsterBase mb) => mAttachObstacle = mb;
    public bool UpdateDistance(float dis, float calDis) => dis < calDis;
    public void OnDead() { }
}

public sealed class DLML_Stand : DLMonsterLogic;
public sealed class DLML_RunAway : DLMonsterLogic;
public sealed class DLML_DropObstacle : DLMonsterLogic;
