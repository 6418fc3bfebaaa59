namespace FiveLanes.Game;

/// <summary>What has just been added to the score of the run; it flies off and tells its page.</summary>
public sealed class ScoreAnimPrefab : Component
{
    public void PlayScoreAnimStart()
    {
        Object.Get<Label>()?.Text = $"+{GameData.Instance.AddingScore}";
        Object.Get<UITweenPosition>()?.AddOnFinished(_ => PlayScoreAnimEnd());
    }

    /// <summary>It is over: its page hears of it.</summary>
    public void PlayScoreAnimEnd() => PropManager.Instance.PropDetailItem(new(UseInScope.UIScope, DLGameInfo.UIScore, Vector3.Zero));

    public void DestroyScoreAnimPrefab() => Object.Destroy();
}
