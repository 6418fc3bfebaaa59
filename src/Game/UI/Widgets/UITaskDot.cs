namespace FiveLanes.Game;

/// <summary>Whether the reward of a task can be taken; the last three are the same in the look of activities. Each has a picture of its name.</summary>
public enum BtnState { BtnGoFinish, BtnCanGet, BtnHadGet, BtnGameIn, BtnGameCanGet, BtnGameHadGet }

/// <summary>What a row of a list of tasks shows.</summary>
/// <param name="Path">Folder of the items' pictures, with "/" at the end.</param>
/// <param name="TaskIcon">Empty: the row keeps its own.</param>
/// <param name="ProcessMax">-1: there is nothing to count.</param>
/// <param name="Index">The page's own number for it.</param>
public sealed record TaskDotStruct(
    string Path, string TaskTip, int GetProp, int GetPropCount, BtnState ButtonState, int Index = 0,
    string TaskIcon = "", int ProcessCur = -1, int ProcessMax = -1) : AbstractStruct;

/// <summary>A row of a list of tasks: what to do, how far the player is, the reward and the button that takes it.</summary>
public sealed class UITaskDot : UIElement
{
    const string ButtonPictures = "Image/CommonIcon/";

    UIText? AchieveTxt, ProcessTxt, ObtainTxt;
    Slider? ProcessSlider;

    /// <summary>The page sets what its click does.</summary>
    public UIButton? GetBtn { get; private set; }

    public int index { get; private set; }
    public BtnState BtnIndex { get; private set; }

    public override void OnCreate()
    {
        base.OnCreate();
        AchieveTxt = GetElement<UIText>("AchieveTxt");
        ProcessTxt = GetElement<UIText>("ProcessTxt");
        ObtainTxt = GetElement<UIText>("ObtainTxt");
        ProcessSlider = Object.Find("ProcessSlider")?.Get<Slider>();
        GetBtn = GetElement<UIButton>("GetBtn");
    }

    /// <param name="optimization">1: in the look of activities.</param>
    public void Refresh(TaskDotStruct task, int optimization = 0)
    {
        index = task.Index;
        // What asks for nothing is done.
        BtnIndex = task is { ProcessMax: 0, ButtonState: BtnState.BtnGoFinish } ? BtnState.BtnCanGet : task.ButtonState;
        if (optimization == 1) BtnIndex += (int)BtnState.BtnGameIn;
        if (task.TaskIcon != "") Show("AchieveImg", task.Path + task.TaskIcon);
        Show("ObtainImg", task.Path + task.GetProp);
        Show("GetBtn", ButtonPictures + BtnIndex);
        AchieveTxt?.SetText(task.TaskTip);
        ObtainTxt?.SetText($"x{task.GetPropCount}");
        if (task.ProcessMax < 0)
        {
            // Alone, the text lies in the row's middle.
            if (AchieveTxt?.rectTransform is { } place) place.Pos = place.Pos with { Y = 0 };
            return;
        }
        var reached = Math.Min(task.ProcessCur, task.ProcessMax);
        ProcessTxt?.SetActive(task.ProcessMax > 0);
        ProcessTxt?.SetText($"{reached}/{task.ProcessMax}");
        ProcessSlider?.Value = task.ProcessMax > 0 ? (float)reached / task.ProcessMax : 1;
    }

    /// <summary>Without such a picture the row's own one shows.</summary>
    void Show(string slot, string picture) => Object.Find(slot)?.Get<Picture>()?.Override = UIImage.Load(picture);
}
