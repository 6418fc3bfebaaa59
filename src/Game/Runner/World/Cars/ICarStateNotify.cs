namespace FiveLanes.Game;

public enum EVehicle { Car, Plane }

public enum ECarState
{
    MaxSpeed, AccField, N2O, Trampoline, Invicible, Magnet, Gungo, RocketFires, Drift, DownThrust, FallDown, AirPlatform, ThrillingPass,
}

/// <summary>Shows what happens to a car.</summary>
public interface ICarStateNotify
{
    /// <returns>The body to change to; null for the car's own.</returns>
    SceneObject? OnVehicleChange(EVehicle vehicleType);
    void OnCarStateEnter(ECarState carState);
    void OnCarStateExit(ECarState carState);
    /// <param name="alive">False: it stands without fuel.</param>
    void OnCarAliveOrDead(bool alive);

    /// <param name="alive">False: it has no hit points left.</param>
    void OnCarHPAliveOrDead(bool alive);

    /// <param name="toLocalPos">The other car, seen from this one.</param>
    void OnCollisionFront(Vector3 toLocalPos);
    void OnCollisionBack(Vector3 toLocalPos);

    /// <param name="side">-1 left, 1 right.</param>
    void OnThrillingPassSide(int side);
}
