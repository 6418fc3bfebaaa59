namespace FiveLanes.Game;

/// <summary>Fades a sound; one that has faded out is switched off.</summary>
public sealed class UITweenVolume : PartTween<SoundSource>
{
    /// <summary>No longer heard.</summary>
    const float Silent = 0.01f;

    public UITweenVolume() => from = to = 1;

    public SoundSource? audioSource => Part;

    protected override float Read(SoundSource source) => source.Volume;
    protected override void Write(SoundSource source, float value) => source.Volume = value;

    public override void SetStartToCurrentValue() => from = value;
    public override void SetEndToCurrentValue() => to = value;

    protected override void OnUpdate(float factor, bool isFinished)
    {
        if (audioSource is { } source)
        {
            base.OnUpdate(factor, isFinished);
            source.Enabled = source.Volume > Silent;
            return;
        }
        Logger.ErrorByObject("TweenVolume needs an AudioSource to work with", this);
        Enabled = false;
    }

    public static UITweenVolume Begin(SceneObject go, float duration, float targetVolume) => Begin<UITweenVolume>(go, duration, null, targetVolume);
}
