namespace FiveLanes.Game;

/// <summary>Operations of <see cref="GameCommand"/> for pages.</summary>
public static class GameUICommand
{
    public static SceneObject? InstantiatePrefab(string vPrefabPath, SceneObject vParent) => GameCommand.InstantiatePrefab(vPrefabPath, vParent);
    public static string GetFilePathWithoutExtention(string fileName) => GameCommand.GetFilePathWithoutExtention(fileName);
}
