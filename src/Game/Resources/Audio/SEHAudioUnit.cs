namespace FiveLanes.Game;

/// <summary>A sound of menu and races. Its own pause is only silence, in which it runs on, like music that is switched off.</summary>
public sealed class SEHAudioUnit(string audioId, AudioType audioType, SoundSource source) : AudioUnit(audioId, audioType, source)
{
    public new void Pause() => Mute(true);
    public new void UnPause() => Mute(false);
    public new void ResumeAudio(bool resume) => Mute(!resume);

    public void Pitch(float pitch)
    {
        if (pAudioSource is { } playing) playing.Pitch = pitch;
    }

    public void SetVolume(float value)
    {
        if (pAudioSource is { } playing) playing.Volume = value;
    }
}
