namespace FiveLanes.Game;

/// <summary>Lies over the pages for the guide: tells what to do, lifts a button out of the dark and points at it.</summary>
public sealed partial class GuidePanel : UIBoxBase
{
    /// <summary>Above every page, whatever its place in the queue.</summary>
    const int LiftedLayer = 1;

    SceneObject? Mask, tips, finger, lifted;

    public bool IsPointing => lifted != null;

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
        UnPopAllButton();
    }

    public override void OnHide()
    {
        base.OnHide();
        UnPopAllButton();
    }

    /// <summary>It goes with the page of the button.</summary>
    protected override void Update()
    {
        if (IsPointing && !(lifted.Alive() && lifted.ActiveInTree)) Hide();
    }

    /// <summary>Shows one of the tips, or none.</summary>
    void Tell(string? tip)
    {
        foreach (var each in tips?.Children ?? []) each.SetActive(each.Name == tip);
    }

    /// <summary>Darkens the pages: only a lifted button can be clicked.</summary>
    public void SetMaskVisible(bool visible) => Mask?.SetActive(visible);

    /// <summary>Lifts a button above all pages. The one before goes back.</summary>
    public void PopUpButton(SceneObject btn)
    {
        UnPopAllButton();
        lifted = btn;
        var canvas = btn.GetOrAdd<Canvas>();
        canvas.SortingLayer = LiftedLayer;
        canvas.Enabled = true;
    }

    /// <summary>Puts a button back into its page and lets everything be clicked again. Another one may have been lifted since; that one stays.</summary>
    public void UnPopButton(SceneObject btn)
    {
        if (btn == lifted) UnPopAllButton();
    }

    // Nothing of a button is destroyed or kept: these do the same.
    public void UnPopButtonNoDestroy(SceneObject btn) => UnPopButton(btn);
    public void ClearButtonCache() => UnPopAllButton();

    public void UnPopAllButton()
    {
        if (lifted.Alive()) lifted.Get<Canvas>()?.Enabled = false;
        if (finger.Alive()) finger.Destroy();
        lifted = finger = null;
        SetMaskVisible(false);
        Tell(null);
    }

    /// <summary>Puts the finger on a thing.</summary>
    /// <param name="leftPoint">Otherwise it points to the right, for what stands at the right edge.</param>
    public void SetPointPosition(SceneObject trans, bool leftPoint)
    {
        if (finger.Alive()) finger.Destroy();
        finger = Object.Find(leftPoint ? "PointFinger" : "PointFingerRight")?.Copy(trans);
        finger?.SetActive(true);
    }
}
