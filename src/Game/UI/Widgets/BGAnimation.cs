namespace FiveLanes.Game;

/// <summary>A background without an end: its parts move sideways, and a part that leaves on the left comes back on the right.</summary>
public sealed class BGAnimation : Component
{
    const float LeftEnd = -9, Width = 20.48f;

    /// <summary>Units a second.</summary>
    public Vector3 moveDeltaPos;

    /// <summary>Each part goes a little faster, by chance.</summary>
    public bool isRandomSpeed;

    Vector3[] randomPos = [];

    protected override void OnStart() =>
        randomPos = [.. Object.Children.Select(_ => isRandomSpeed ? new Vector3(RandomHelper.GetRandom(-0.05f, -0.025f), 0, 0) : default)];

    protected override void Update()
    {
        for (var i = 0; i < randomPos.Length; i++)
        {
            var place = Object.Children[i].LocalPosition + (moveDeltaPos + randomPos[i]) * TimeManager.deltaTime;
            Object.Children[i].LocalPosition = place.X < LeftEnd ? place with { X = place.X + Width } : place;
        }
    }
}
