namespace FiveLanes.Game;

/// <summary>A car of the traffic.</summary>
public sealed class ObstacleCar(ECAR_TYPE type) : XCMCarBase(type);

/// <summary>A car of the traffic that loses coins.</summary>
public sealed class BounsCar() : XCMCarBase(ECAR_TYPE.Bonus);
