namespace FiveLanes.Game;

/// <summary>A way to move a camera.</summary>
public abstract class CameraLogic : LogicBase
{
    public CameraObject mAttachCamera = null!;

    public void Shake() { }
    public void HitShake() { }
    public void StopShake() { }
}
