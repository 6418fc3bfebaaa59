namespace FiveLanes.Game;

/// <summary>Lies over the pages for the guide: tells what to do, lifts a button out of the dark and points at it.</summary>
public sealed class GuidePanel : UIBoxBase
{
    /// <summary>Above every page, whatever its place in the queue.</summary>
    const int LiftedLayer = 1;

    SceneObject? Mask, tips, finger, lifted;

    public override void OnCreate()
    {
        base.OnCreate();
        NeedBlackBG = false;
        Mask = Object.Find("Mask");
        tips = Object.Find("Tips");
    }

    public override void OnShow()
    {
        base.OnShow();
        UnPopButton();
    }

    public override void OnHide()
    {
        base.OnHide();
        UnPopButton();
    }

    /// <summary>Shows one of the tips, or none.</summary>
    public void Tell(string? tip)
    {
        foreach (var each in tips?.Children ?? []) each.SetActive(each.Name == tip);
    }

    /// <param name="isDark">Only this button can be clicked.</param>
    public void PopUpButton(SceneObject button, bool fromRight, bool isDark, string? tip)
    {
        UnPopButton();
        lifted = button;
        var canvas = button.GetOrAdd<Canvas>();
        canvas.SortingLayer = LiftedLayer;
        canvas.Enabled = true;
        finger = Object.Find(fromRight ? "PointFingerRight" : "PointFinger")?.Copy(button);
        finger?.SetActive(true);
        Mask?.SetActive(isDark);
        Tell(tip);
    }

    /// <summary>Puts the button back into its page and lets everything be clicked again.</summary>
    public void UnPopButton()
    {
        if (lifted.Alive()) lifted.Get<Canvas>()?.Enabled = false;
        if (finger.Alive()) finger.Destroy();
        lifted = finger = null;
        Mask?.SetActive(false);
        Tell(null);
    }
}
