namespace FiveLanes.Game;

// Pickups that help the runner or the car.

public sealed class MagnetProp : FuncProp
{
    protected override void OnPick()
    {
        PlaySound(AudioNameDef.Prop);
        Player?.Magnet();
    }
}

/// <summary>Takes one hit.</summary>
public sealed class ShieldProp : FuncProp
{
    protected override void OnPick()
    {
        PlaySound(AudioNameDef.Prop);
        Player?.Shield();
    }
}

public sealed class HeartProp : FuncProp
{
    protected override void OnPick()
    {
        PlaySound(AudioNameDef.Prop);
        Player?.Heal(Object.Position);
    }
}

/// <summary>Gives back a life point, without a sound.</summary>
public sealed class BloodProp : FuncProp
{
    protected override void OnPick() => Player?.Heal(Object.Position);
}

public sealed class FlyDashProp : PropsBase
{
    protected override void OnPick() => Player?.Dash(mId);
}

public sealed class GasProp : PropsBase
{
    public int EnergyCount = 500;

    protected override void OnPick()
    {
        TaskManager.Instance.TaskCollion(TaskStyle.Oil);
        Player?.Refuel(EnergyCount);
    }
}

public sealed class GasStation : PropsBase
{
    public int mGasRefilled;

    public GasStation() => pItemType = EItemType.GasStation;

    protected override void OnPick() => Player?.Refuel(mGasRefilled);
}

/// <summary>Pieces of energy: each third one makes a shield, the others show how many are missing.</summary>
public sealed class N2OProp : PropsBase
{
    const int ShieldPieces = 3;
    const uint FirstPiece = 10016, SecondPiece = 10017;

    protected override void OnPick()
    {
        PlaySound(AudioNameDef.Prop);
        var pieces = ++GameData.Instance.Spec_Energy % ShieldPieces;
        if (pieces == 0) Player?.Shield();
        else ScreenEffectManager.Instance.CreateScreenEffect(pieces == 1 ? FirstPiece : SecondPiece);
    }
}
