namespace FiveLanes.Game;

// The score: first the new points pop up, then the counter runs up by them.
public sealed partial class DLGamePanel
{
    const string ScorePopUp = "Prefabs/UI/NewUIPanel/DLGamePanel/ScoreAnimPrefab";

    UITweenNumberCounter? countScore;

    /// <summary>The score that is shown, and the one to which it counts up.</summary>
    int UICurScore, UINextScore;

    ScoreAnimPrefab? popUp;

    /// <summary>After a battle it goes on where it was.</summary>
    void InitScore()
    {
        UICurScore = UINextScore = Run.Score;
        countScore?.Stop(); // it may still count for the run before
        countScore?.value = (uint)UICurScore;
    }

    void ShowScore()
    {
        if (IsHalted || popUp.Alive()) return;
        if (countScore != null && UICurScore < UINextScore)
        {
            (countScore.from, countScore.to) = ((uint)UICurScore, (uint)UINextScore);
            PlayTweener(countScore);
            UICurScore = UINextScore;
        }
        var score = Run.Score;
        if (score <= UINextScore) return;
        Run.AddingScore = score - UINextScore;
        UINextScore = score;
        PlayScoreAnimStart();
    }

    /// <summary>Lets the points that were added last pop up.</summary>
    public void PlayScoreAnimStart()
    {
        PlayScoreAnimEnd();
        popUp = GameCommand.InstantiatePrefab(ScorePopUp, Object)?.Get<ScoreAnimPrefab>();
        popUp?.PlayScoreAnimStart();
    }

    void PlayScoreAnimEnd()
    {
        popUp?.DestroyScoreAnimPrefab();
        popUp = null;
    }
}
