namespace FiveLanes.Game;

/// <summary>Remembers how far each child has been moved from where it was at first.</summary>
public sealed class ObjectPositionTrimming : Component
{
    public Vector3[] Offset = [], ChildOriginal = [];

    int[] seen = [];

    protected override void OnCreated() => seen = new int[ChildOriginal.Length];

    protected override void Update()
    {
        for (var i = 0; i < seen.Length && i < Object.Children.Count; i++)
        {
            var child = Object.Children[i];
            if (child.Moves == seen[i]) continue;
            seen[i] = child.Moves;
            Offset[i] = child.LocalPosition - ChildOriginal[i];
        }
    }
}
