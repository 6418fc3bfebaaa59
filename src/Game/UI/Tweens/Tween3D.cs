namespace FiveLanes.Game;

/// <summary>Moves an object of the world.</summary>
public sealed class Tween3DPosition : BoundVector3Tween
{
    public override Vector3 value { get => Object.LocalPosition; set => Object.LocalPosition = value; }

    public static Tween3DPosition Begin(SceneObject go, float duration, Vector3 targetPos) => Begin<Tween3DPosition>(go, duration, null, targetPos);
}

public sealed class Tween3DScale : BoundVector3Tween
{
    public override Vector3 value { get => Object.LocalScale; set => Object.LocalScale = value; }

    public static Tween3DScale Begin(SceneObject go, float duration, Vector3 targetPos) => Begin<Tween3DScale>(go, duration, null, targetPos);
}

/// <summary>Turns an object of the world; angles run as numbers.</summary>
public sealed class Tween3DRotation : BoundVector3Tween
{
    public override Vector3 value { get => Object.LocalEuler; set => Object.LocalEuler = value; }

    public static Tween3DRotation Begin(SceneObject go, float duration, Vector3 eulerAngles) => Begin<Tween3DRotation>(go, duration, null, eulerAngles);
}
