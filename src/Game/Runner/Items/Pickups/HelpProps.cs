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

/// <summary>Gives back a life point, without a sound; nothing happens when none is missing.</summary>
public sealed class BloodProp : FuncProp
{
    protected override void OnPick()
    {
        if (Player is { Life: var (max, left) } player && left < max) player.Heal(Object.Position);
    }
}

public sealed class FlyDashProp : PropsBase
{
    protected override void OnPick() => Player?.Dash(mId);
}

/// <summary>A piece of energy.</summary>
public sealed class N2OProp : PropsBase
{
    protected override void OnPick()
    {
        PlaySound(AudioNameDef.Prop);
        GameData.Instance.Spec_Energy++;
        Player?.CollectionEnergy();
    }
}
