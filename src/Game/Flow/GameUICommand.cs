namespace FiveLanes.Game;

/// <summary>What pages need of <see cref="GameCommand"/>.</summary>
public static class GameUICommand
{
    public static SceneObject? InstantiatePrefab(string vPrefabPath, SceneObject vParent) => GameCommand.InstantiatePrefab(vPrefabPath, vParent);
    public static string GetFilePathWithoutExtention(string fileName) => GameCommand.GetFilePathWithoutExtention(fileName);
}
