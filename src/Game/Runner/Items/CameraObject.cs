namespace FiveLanes.Game;

public enum ECamLogicType { None, Static, Normal, DivingBoard, SuperRun, Fly, Openning, CarGame, Scratch, Roulette }

/// <summary>A camera and the logic that moves it.</summary>
public class CameraObject : ObjectBase
{
    public Camera? pCamera { get; protected set; }
    public CameraLogic? pCameraLogic { get; private set; }

    public Vector3 GetCameraPosition() => pCamera?.Object.Position ?? Vector3.Zero;

    public void ResetLogic(ECamLogicType logicType) { }
    /// <summary>Only if the present logic weighs no more.</summary>
    public void AttachCameraLogic(ECamLogicType logicType) { }
    /// <summary>Begins the present logic anew and lets it place the camera at once.</summary>
    public void ReActiveCurrentLogic() { }
    public void DetachCameraLogic() { }
}
