namespace FiveLanes.Game;

/// <summary>Draws the rivals of one race: each another role than the player and the others, on any vehicle.</summary>
public sealed class SEHAiManage : Component
{
    /// <summary>Farthest distances of rivals before and behind the player, see <see cref="LineAILogic"/>.</summary>
    const float ResetFrontDis = 360, ResetBackDis = -150;

    /// <summary>Distance by which each rival was held back at the front.</summary>
    readonly Dictionary<SEHAIPlayer, float> heldBack = [];

    readonly string[] cars = [.. SEHCharacterData.dataMap.Values.Select(row => row.name).Where(name => name != $"{RCPlayerData.SpecialRole}")];
    readonly List<string> m_lstRandPlayerName = [.. RCPlayerData.Roles.Select(role => $"{role}")];

    /// <summary>The race's one; null outside a race.</summary>
    public static SEHAiManage? Instance => World.Current.Find<SEHAiManage>();

    protected override void OnCreated() => World.Current.SetSingle(this);

    public void Init()
    {
        var record = RCPlayerData.Instance;
        if (!CMLevelData.dataMap.TryGetValue(record.pCurUniqueLevelID, out var level)) return;
        m_lstRandPlayerName.Remove($"{record.pInGameModelName}");
        var type = (EGameType)level.pLevelType;
        // START_LANES in levels/races/rivals.py must be the same: each rival's script begins in his lane.
        ReadOnlySpan<int> lanes = type switch { EGameType.Fruit => [1], EGameType.Endless => [1, 3], _ => [0, 1, 3, 4] };
        foreach (var lane in lanes) CreateRandAIPlayer(lane, type == EGameType.Endless);
    }

    /// <summary>
    /// A step that keeps all rivals near the player. A rival who was held back at the front waits there until the player
    /// has driven the same distance.
    /// </summary>
    public void LineAILogic()
    {
        if (SEHCharacterManager.Instance.pPlayer is not { } player) return;
        var z = player.Object.Position.Z;
        var front = z + ResetFrontDis;
        foreach (var rival in SEHCharacterManager.Instance.pLstAIPlayer)
        {
            var at = rival.Object.Position;
            var held = heldBack.GetValueOrDefault(rival);
            if (held > 0) (held, at.Z) = (Math.Max(0, held - player.GetPlayerCurSpeed()), front);
            heldBack[rival] = held + Math.Max(0, at.Z - front);
            rival.Object.Position = at with { Z = Math.Clamp(at.Z, z + ResetBackDis, front) };
        }
    }

    /// <summary>Draws one more rival.</summary>
    public void CreateRandAIPlayer(int _roadPos, bool _randAI)
    {
        var car = cars[RandomHelper.GetRandom(cars.Length)];
        var role = m_lstRandPlayerName[RandomHelper.GetRandom(m_lstRandPlayerName.Count)];
        m_lstRandPlayerName.Remove(role);
        SEHCharacterManager.Instance.CreateAIPlayer(role, car, _roadPos, _randAI);
    }
}
