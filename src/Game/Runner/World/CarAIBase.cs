namespace FiveLanes.Game;

public enum EVehicle { Car, Plane }

/// <summary>Drives a car of the runner game.</summary>
public abstract class CarAIBase : LogicBase
{
    public XCMCarBase? pAttachCar { get; set; }
    public RoadChecker pRoadChecker { get; } = new();
    public bool pIsAlive { get; protected set; }
    public bool pIsHpAlive { get; protected set; }
    public Vector3 pCurrentVelocity { get; protected set; }
    public float pCurrentAccVelocity { get; set; }
    public bool pUseN2O { get; protected set; }
    public bool pIsMagnet { get; protected set; }
    public bool pIsInvicible { get; protected set; }
    public bool pIsAccField { get; protected set; }
    public bool pIsTrampoline { get; protected set; }
    public bool pIsPathing { get; protected set; }

    public virtual void AddEnergy(int energy) { }
    public virtual void SetHp(int hp) { }
    public virtual void ChangeVehicle(EVehicle vehicle) { }
    public virtual void RocketFires() { }
    public virtual void ChangeLine(int side) { }
    public virtual bool IsInvicibleState() => pIsAccField || pUseN2O || pIsTrampoline || pIsInvicible;
    public void SetPathing(List<WayPoint> list) { }
    public void Magnet() { }
    public void Invicible(int times) { }

    /// <summary>Squared.</summary>
    public float GetVelocity() => pCurrentVelocity.LengthSquared();
    public float GetRealVelocity() => pCurrentVelocity.Length();
}
