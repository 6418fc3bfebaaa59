namespace FiveLanes.Game;

/// <summary>The way to the first race's guide.</summary>
public static class CMGuideMamager
{
    public static CMGuidePanel? GetGuidePanel() => GameStateManager.Instance.pCurrentGS?.CreateAndGetUIPage<CMGuidePanel>();

    /// <summary>Asks for a press: 1 to the left, 2 to the right.</summary>
    public static void DisplayMoveGuide(int id)
    {
        if (GetGuidePanel() is not { } page) return;
        page.Show();
        if (id == 1) page.Left();
        else page.Right();
    }
}
