namespace FiveLanes.Game;

// The phases of the runner game's boss. Times are in seconds.

public abstract class BossLogicDataBase
{
    public int id;
    public float duration, resetTime;
    public Vector3 startPos;
    public FollowingOnLogic[] logicList = [];
}

/// <summary>What may follow a phase, and its share of the draw.</summary>
public sealed class FollowingOnLogic
{
    public int logicType, logicId, probabilityStart, probabilityEnd;
}

public sealed class BL_AttackData : BossLogicDataBase
{
    public AttackActionData[] atkActionList = [];
}

public sealed class AttackActionData
{
    public int atkId;
    public int[] atkIndex = [], kaeshiSign = [];
    public float waitForNext;
}

public sealed class BL_DeadData : BossLogicDataBase
{
    public float recycleTime;
    public string deadEffectId = "";
}

public sealed class BL_EnterData : BossLogicDataBase
{
    public EnterActionData[] enterActionList = [];
}

public sealed class EnterActionData
{
    public Vector3 localPos;
    public float timeKey;
}

public sealed class BL_StandData : BossLogicDataBase;

public sealed class BL_TauntData : BossLogicDataBase
{
    public float tauntDistance;
}

/// <summary>Reads one phase's table: an object whose only member is the list of rows.</summary>
public abstract class BossLogicCfgReader<T>(string phase) : CfgCollector where T : BossLogicDataBase
{
    List<T> rows = [];

    public T? GetData(int id) => rows.Find(row => row.id == id);

    protected override void InternalLoadCfg()
    {
        var file = ReadJson<Dictionary<string, List<T>>>($"BL_{phase}", $"Data/Json/BossLogic/{phase}/{phase}.json");
        rows = file.GetValueOrDefault($"{phase.ToLowerInvariant()}DataList") ?? [];
    }

    protected override void InternalClearCfg() => rows.Clear();
}

public sealed class BossLogicAttackCfgReader() : BossLogicCfgReader<BL_AttackData>("Attack");
public sealed class BossLogicDeadCfgReader() : BossLogicCfgReader<BL_DeadData>("Dead");
public sealed class BossLogicEnterCfgReader() : BossLogicCfgReader<BL_EnterData>("Enter");
public sealed class BossLogicStandCfgReader() : BossLogicCfgReader<BL_StandData>("Stand");
public sealed class BossLogicTauntCfgReader() : BossLogicCfgReader<BL_TauntData>("Taunt");
