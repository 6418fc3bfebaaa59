namespace FiveLanes.Game;

/// <summary>Remembers how far each child has been moved from where it was at first.</summary>
public sealed class ObjectPositionTrimming : Component
{
    public Vector3[] Offset = [], ChildOriginal = [];

    readonly Dictionary<SceneObject, Vector3> seen = [];

    protected override void Update()
    {
        for (var i = 0; i < ChildOriginal.Length && i < Object.Children.Count; i++)
        {
            var child = Object.Children[i];
            if (seen.TryGetValue(child, out var place) && place == child.LocalPosition) continue;
            seen[child] = child.LocalPosition;
            Offset[i] = child.LocalPosition - ChildOriginal[i];
        }
    }
}
