namespace FiveLanes.Game;

/// <summary>Opens the guide to the first race.</summary>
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
