namespace FiveLanes.Game;

/// <summary>Fades a sound; one that has faded out is switched off.</summary>
public sealed class UITweenVolume : FloatTween
{
    /// <summary>No longer heard.</summary>
    const float Silent = 0.01f;

    public UITweenVolume() => from = to = 1;

    public SoundSource? audioSource
    {
        get
        {
            if ((Object.Get<SoundSource>() ?? Object.GetBelow<SoundSource>()) is { } source) return source;
            Logger.ErrorByObject("TweenVolume needs an AudioSource to work with", this);
            Enabled = false;
            return null;
        }
    }

    public override float value
    {
        get => audioSource?.Volume ?? 0;
        set
        {
            if (audioSource is { } source) source.Volume = value;
        }
    }

    protected override void OnUpdate(float factor, bool isFinished)
    {
        base.OnUpdate(factor, isFinished);
        if (audioSource is { } source) source.Enabled = source.Volume > Silent;
    }

    public static UITweenVolume Begin(SceneObject go, float duration, float targetVolume) => Begin<UITweenVolume>(go, duration, null, targetVolume);
}
