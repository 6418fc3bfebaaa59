namespace FiveLanes.Game;

/// <summary>Draws the opponents of one race: each another role than the player and the others, on any vehicle.</summary>
public sealed class SEHAiManage : Component
{
    static readonly string[] Cars = ["Motorcycle", "Bicycle", "Scooter", "Jeep", "Airship"];

    readonly List<string> m_lstRandPlayerName = ["1101", "2101", "3101", "4101", "5101"];

    public void Init()
    {
        var record = RCPlayerData.Instance;
        if (!CMLevelData.dataMap.TryGetValue(record.pCurUniqueLevelID, out var level)) return;
        m_lstRandPlayerName.Remove($"{record.pInGameModelName}");
        var type = (EGameType)level.pLevelType;
        ReadOnlySpan<int> lanes = type switch { EGameType.Fruit => [1], EGameType.Endless => [1, 3], _ => [0, 1, 3, 4] };
        foreach (var lane in lanes) CreateRandAIPlayer(lane, type == EGameType.Endless);
    }

    void CreateRandAIPlayer(int _roadPos, bool _randAI)
    {
        var car = Cars[RandomHelper.GetRandom(Cars.Length)];
        var role = m_lstRandPlayerName[RandomHelper.GetRandom(m_lstRandPlayerName.Count)];
        m_lstRandPlayerName.Remove(role);
        SEHCharacterManager.Instance.CreateAIPlayer(role, car, _roadPos, _randAI);
    }
}
