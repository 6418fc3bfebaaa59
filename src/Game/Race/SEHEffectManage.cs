namespace FiveLanes.Game;

/// <summary>The effects of a race, used again and again.</summary>
public sealed class SEHEffectManage : SingletonNoMono<SEHEffectManage>
{
    public void AdvanceResLoad() { }
    public void Release() { }
}
