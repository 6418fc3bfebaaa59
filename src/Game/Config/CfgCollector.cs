namespace FiveLanes.Game;

/// <summary>Reads tables once at the start and clears them at the end.</summary>
public abstract class CfgCollector : ObjectBase
{
    public void LoadCfg() => InternalLoadCfg();

    protected override void OnDestroy() => InternalClearCfg();

    protected virtual void InternalLoadCfg() { }
    protected virtual void InternalClearCfg() { }
}
