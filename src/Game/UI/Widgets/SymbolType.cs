namespace FiveLanes.Game;

/// <summary>Pictures of the tips that a race shows, below "Image/CM/CMGamePanel/".</summary>
public static class SymbolType
{
    public const string PerfactStart = "wmkc", Acce = "js_A", SlowDown = "js_B", FlyUp = "fx", PlusTime = "jias", OverTake = "cc",
        FruitMaster = "sgds";
}
