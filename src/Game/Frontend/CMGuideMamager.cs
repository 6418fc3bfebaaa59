namespace FiveLanes.Game;

/// <summary>Steps of the first race's guide.</summary>
public static class CMGuideMamager
{
    /// <summary>Asks for a press: 1 to the left, 2 to the right.</summary>
    public static void DisplayMoveGuide(int id) { }
}
