namespace FiveLanes.Game;

/// <summary>Counts the monsters of the battle space.</summary>
public sealed class BattleBarElement : CountBar
{
    public override void ShowInfo(int LevelMode, int MaxScore)
    {
        GameFlag?.SetActive(false);
        base.ShowInfo(LevelMode, MaxScore);
    }

    protected override int ReadScore() => GameData.Instance.BattleSpaceKillMasterNum;
    public override void TextInfoRefresh() => GameText?.SetText($"<color=orange>{xcurScore}</color>");
}
