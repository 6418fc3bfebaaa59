namespace FiveLanes.Game;

// What the overlay shows for each step of the guide, by its number.
public sealed partial class GuidePanel
{
    static void FinishGuide(int step) => GuideManager.Instance.FinishGuide(step);

    void Point(UIButton button, bool isDark, string? tip = null, bool leftPoint = true)
    {
        PopUpButton(button.Object);
        SetPointPosition(button.Object, leftPoint);
        SetMaskVisible(isDark);
        Tell(tip);
    }

    /// <summary>The click on the button ends the step.</summary>
    void AskClick(int step, UIButton button, bool isDark = false, bool leftPoint = true)
    {
        Point(button, isDark, null, leftPoint);
        button.OnNextClick = () => Drop(step, button);
    }

    void Drop(int step, UIButton button)
    {
        UnPopButton(button.Object);
        FinishGuide(step);
    }

    /// <summary>In a run the press ends it.</summary>
    void AskPress(int step, UIButton button, string tip)
    {
        Point(button, isDark: true, tip);
        var listener = EventTriggerListener.Get(button.Object);
        listener.onDown += OnPress;

        void OnPress(SceneObject go)
        {
            listener.onDown -= OnPress;
            Drop(step, button);
        }
    }

    // Stage 1

    public void StartStep2() => Tell("Img01");
    public void EndStep2() => FinishGuide(2);
    public void StartStep3(UIButton attack) => AskPress(3, attack, "Img02");
    public void StartStep4(UIButton jump) => AskPress(4, jump, "Img03");

    /// <summary>The first jump of two.</summary>
    public void StartStep5(UIButton jump) => Point(jump, isDark: true, "Img04_1");
    public void Step5DoubleJump(UIButton jump) => Point(jump, isDark: true, "Img04_2");

    public void End5Step()
    {
        UnPopAllButton();
        FinishGuide(5);
    }

    public void StartStep6(UIButton next) => AskClick(6, next);

    // The next stages. A button that closes a page stands at the right edge.

    public void StartStep7() => FinishGuide(7);
    public void StartStep8(UIButton start) => AskClick(8, start, isDark: true);
    public void StartStep9(UIButton close) => AskClick(9, close, leftPoint: false);
    public void StartStep10(UIButton sign) => AskClick(10, sign);
    public void StartStep11(UIButton roles) => AskClick(11, roles, isDark: true);
    public void StartStep12(UIButton grow) => Point(grow, isDark: false, "Img05");
    public void EndStep12(UIButton grow) => Drop(12, grow);
    public void StartStep13(UIButton close) => AskClick(13, close, leftPoint: false);

    // A new role: turn the pages to it, take it, run

    public void StartStep14(UIButton turn) => Point(turn, isDark: true, "Img06");
    public void Step14Switched(UIButton turn, UIButton use) => Point(use, isDark: true, "Img06");
    public void Step14UseRoleFinished(UIButton use, UIButton begin) => Point(begin, isDark: true);
    public void Step14Finished(UIButton begin) => Drop(14, begin);

    public void StartStep15() => FinishGuide(15);
    public void StartStep16(UIButton start) => AskClick(16, start, isDark: true);
    public void StartStep17(UIButton close) => AskClick(17, close, leftPoint: false);
    public void StartStep18(UIButton pets) => AskClick(18, pets, isDark: true);
    public void StartStep19(UIButton food) => AskClick(19, food);
    public void StartStep20(UIButton close) => AskClick(20, close, leftPoint: false);

    // In the battle space

    public void StartStep21(UIButton fight) => AskPress(21, fight, "Img08");
    public void StartStep22(UIButton skill) => AskPress(22, skill, "Img09");
}
