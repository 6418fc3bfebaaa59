namespace FiveLanes.Game;

/// <summary>The operations of <see cref="GameCommand"/> that pages use.</summary>
public static class GameUICommand
{
    public static SceneObject? InstantiatePrefab(string vPrefabPath, SceneObject vParent) => GameCommand.InstantiatePrefab(vPrefabPath, vParent);
    public static string GetFilePathWithoutExtention(string fileName) => GameCommand.GetFilePathWithoutExtention(fileName);
}
