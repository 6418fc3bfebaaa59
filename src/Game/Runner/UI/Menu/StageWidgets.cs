namespace FiveLanes.Game;

// Small pieces of the runner's pages.

/// <summary>A star of the result: its tweens play again each time it is shown.</summary>
public sealed class UIStarItem : UIImage
{
    public override void PlayShowAnimation()
    {
        Object.Restart();
        foreach (var tween in Object.GetAll<UITweenerBase>()) PlayTweener(tween);
    }
}

/// <summary>A goal of the stage and its three stars.</summary>
public sealed class GoalItem : UIImage
{
    UIText? Dsc;

    public override void OnCreate()
    {
        base.OnCreate();
        Dsc = GetElement<UIText>("Dsc");
    }

    public void SetInfo(string dsc) => Dsc?.SetText(dsc);
}

/// <summary>A goal in the result: reached or not.</summary>
public sealed class VictoryGoalItem : UIImage
{
    UIText? ValueText;

    public override void OnCreate()
    {
        base.OnCreate();
        ValueText = GetElement<UIText>("ValueText");
    }

    public void SetInfo(string dsc) => ValueText?.SetText(dsc);

    public void SetGoalReach(bool isReached)
    {
        Object.Find("OkTip")?.SetActive(isReached);
        Object.Find("NotOkTip")?.SetActive(!isReached);
    }
}

/// <summary>A life, there or lost.</summary>
public sealed class HPImage : UIElement
{
    UIImage? Img;

    public override void OnCreate()
    {
        base.OnCreate();
        Img = GetElement<UIImage>("Img");
    }

    public void SetUI(bool flag) => Img?.SetActive(flag);
}
