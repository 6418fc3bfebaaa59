namespace FiveLanes.Game;

public enum ECAR_TYPE { None, Host, Obstacle, Bonus, BonusScoreCar, PoliceCar, BossCar }

/// <summary>A car of the runner game: its object, its data and who drives it.</summary>
public abstract class XCMCarBase : ObjectBase
{
    public ECAR_TYPE pCarType { get; protected set; }
    public SceneObject? pCarObject { get; protected set; }
    public CarAIBase? pCarAI { get; protected set; }
    public CarData? pCarData { get; set; }

    public Vector3 GetCarPosition() => pCarObject?.Position ?? Vector3.Zero;
    public void CarCrash(Vector3 crashPoint, float power) { }
}
