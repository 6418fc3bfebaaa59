namespace FiveLanes.Game;

/// <summary>An effect that was played; it can be stopped and played again.</summary>
public sealed class EffectItem : Component
{
    public string EffectId { get; set; } = "";

    /// <summary>How much larger it is than usual.</summary>
    public float Bigger { get; private set; } = 1;

    /// <summary>From its beginning.</summary>
    public void PlayEffect()
    {
        Object.SetActive(false);
        Object.SetActive(true);
    }

    public void StopEffect() => Object.SetActive(false);

    /// <summary>Makes it larger, only once until it is taken back.</summary>
    public void ScaleParticleSystem(float scale)
    {
        if (Bigger != 1) return;
        Bigger = scale;
        Object.LocalScale *= scale;
    }

    public void RecoverBigger()
    {
        Object.LocalScale /= Bigger;
        Bigger = 1;
    }
}
