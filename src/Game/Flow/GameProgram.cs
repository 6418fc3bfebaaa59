namespace FiveLanes.Game;

/// <summary>The game's front door, for the window and for tests: it runs in the current world, which the caller ticks.</summary>
public static class GameProgram
{
    /// <summary>Where the player's files lie; FIVELANES_HOME moves them.</summary>
    public static string SaveFolder => Environment.GetEnvironmentVariable("FIVELANES_HOME") is { Length: > 0 } home ? home
        : Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), "FiveLanes");

    public static void Start() => World.Current.Scenes.Enter(Settings.Text("Scene") is { Length: > 0 } scene ? scene : "First");

    /// <summary>The window got or lost the player's attention.</summary>
    public static void Focus(bool focus)
    {
        World.Current.HasFocus = focus;
        SystemManager.Instance.OnApplicationFocus(focus);
    }

    /// <summary>Saves and ends everything; the world is of no use afterwards.</summary>
    public static void Quit()
    {
        // The boot object first: the systems that it ends may still need the others. Scenes for trying things out have none.
        World.Current.Find<GameInterface>()?.OnApplicationQuit();
        foreach (var component in World.Current.FindAll<ITakesQuit>()) component.OnApplicationQuit();
    }
}
