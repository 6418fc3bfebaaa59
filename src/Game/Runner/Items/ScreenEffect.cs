namespace FiveLanes.Game;

/// <summary>A picture over the whole screen, for some time or until it is taken away.</summary>
public class ScreenEffect
{
    public uint pEffectId { get; set; }

    public void SetEffectFinish(Action finish) { }
    public virtual void SetRuntimeData(ParamTable pt) { }
}
