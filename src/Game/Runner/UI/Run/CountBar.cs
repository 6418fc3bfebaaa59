namespace FiveLanes.Game;

/// <summary>Counts something of the run; the mark "Flag" tells that a goal is reached.</summary>
public abstract class CountBar : UIImage
{
    protected UIText? GameText { get; private set; }
    protected UIImageDot? GameFlag { get; private set; }

    protected int xcurScore { get; private set; }
    protected int targetMaxScore { get; private set; }

    public override void OnCreate()
    {
        base.OnCreate();
        GameText = GetElement<UIText>("ScoreTxt");
        GameFlag = GetElement<UIImageDot>("Flag");
    }

    /// <param name="LevelMode">A row of <see cref="GameModeData"/>.</param>
    public virtual void ShowInfo(int LevelMode, int MaxScore)
    {
        targetMaxScore = MaxScore;
        TextInfoRefresh();
    }

    /// <summary>Called by the page when something may have changed.</summary>
    public void UpdateShowInfo()
    {
        var score = ReadScore();
        if (score == xcurScore) return;
        xcurScore = score;
        TextInfoRefresh();
    }

    protected abstract int ReadScore();
    public abstract void TextInfoRefresh();
}
