namespace FiveLanes.Game;

/// <summary>Stands on the object of the sandbox's camera.</summary>
public sealed class LocalCamera : Component
{
    public Camera? pCamera { get; private set; }

    public void Init()
    {
        pCamera = Object.Get<Camera>();
        (Object.Position, Object.Rotation) = (default, Quaternion.Identity);
    }
}
