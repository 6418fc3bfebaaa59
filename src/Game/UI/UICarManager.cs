namespace FiveLanes.Game;

/// <summary>The cars of the main menu, of which one shows at a time.</summary>
public sealed class UICarManager : Component
{
    public int pCarId { get; private set; }
    public int pLastCarId { get; set; }

    /// <summary>The car to return to after the driver who has none.</summary>
    public int pLastCarSpecial { get; set; }

    public void Create() { }
    public int GetCurCarId() => pCarId;
    public void ActiveCar(int index) => pCarId = index;
    public void HideAllCar() { }
    public void HideCar(int index) { }
    public void Release() { }
}
