namespace FiveLanes.Game;

/// <summary>A car of the traffic; its template says how it behaves.</summary>
public sealed class ObstacleCar(SceneObject car, CarData data) : XCMCarBase(car.Get<ObstacleCarBehaviour>()?.mObCarType ?? ECAR_TYPE.Obstacle, car, data);
