using System.Numerics;

namespace FiveLanes.Engine;

/// <summary>Clips by name, and the nodes below an object that they move.</summary>
sealed class Puppet
{
    /// <summary>Seconds from one clip's pose to the next.</summary>
    public const float Fade = 0.1f;

    (Vector3 Place, Quaternion Turn)[] held = [];
    float fade, faded;

    /// <summary>It stands in the pose of a clip. Without one the next clip begins at once: nobody is to see the stiff figure of the model.</summary>
    public bool IsPosed { get; set; }

    /// <param name="models">Paths of the model files that bring the clips, with blanks between; later ones win.</param>
    public Puppet(SceneObject top, string models)
    {
        var nodes = new Dictionary<string, SceneObject>();
        Collect(top, nodes);
        foreach (var path in models.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (top.World.Assets.Model(path) is { } model)
                foreach (var clip in model.Clips.Values)
                    Parts[clip.Name] = new(clip, [.. clip.Tracks.Select(track => nodes.GetValueOrDefault(track.Node))]);
            else Log.Error($"no model \"{path}\" with clips for {top.Path}");
        }
    }

    /// <summary>A clip and the nodes of its tracks; null where the figure lacks one.</summary>
    public sealed record Part(Motion Clip, SceneObject?[] Nodes);

    public Dictionary<string, Part> Parts { get; } = [];

    static void Collect(SceneObject at, Dictionary<string, SceneObject> nodes)
    {
        nodes.TryAdd(at.Name, at);
        foreach (var child in at.Children) Collect(child, nodes);
    }

    /// <summary>Keeps the present pose, to fade from it into a clip.</summary>
    /// <param name="seconds">0: the clip begins at once.</param>
    public void Hold(Part into, float seconds)
    {
        (fade, faded) = (IsPosed ? seconds : 0, 0);
        if (fade <= 0) return;
        if (held.Length < into.Nodes.Length) held = new (Vector3, Quaternion)[into.Nodes.Length];
        for (var i = 0; i < into.Nodes.Length; i++)
            if (into.Nodes[i] is { } node) held[i] = (node.LocalPosition, node.LocalRotation);
    }

    /// <param name="time">Seconds into the clip.</param>
    /// <param name="delta">Seconds since the last pose.</param>
    public void Show(Part part, float time, float delta)
    {
        IsPosed = true;
        faded += delta;
        var share = faded < fade ? faded / fade : 1;
        share *= share * (3 - 2 * share); // starts and ends gently
        for (var i = 0; i < part.Nodes.Length; i++)
        {
            if (part.Nodes[i] is not { } node) continue;
            var track = part.Clip.Tracks[i];
            if (track.HasPlaces)
            {
                var place = track.Place(time);
                node.LocalPosition = share < 1 ? Vector3.Lerp(held[i].Place, place, share) : place;
            }
            if (track.HasTurns)
            {
                var turn = track.Turn(time);
                node.LocalRotation = share < 1 ? Quaternion.Lerp(held[i].Turn, turn, share) : turn;
            }
        }
    }
}
