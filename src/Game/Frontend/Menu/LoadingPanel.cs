namespace FiveLanes.Game;

/// <summary>The older loading page, with a slider.</summary>
public class LoadingPanel : UIBoxBase
{
    Slider? ProcessSlider;
    UIText? mText;

    public override void OnCreate()
    {
        base.OnCreate();
        ProcessSlider = Object.Find("ProcessSlider")?.Get<Slider>();
        mText = GetElement<UIText>("Process");
    }

    /// <param name="process">0 to 100.</param>
    public void SetLoadingPercentage(float process)
    {
        mText?.SetText($"{process}%");
        if (ProcessSlider != null) ProcessSlider.Value = process * 0.01f;
    }
}
