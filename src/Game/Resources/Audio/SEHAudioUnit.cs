namespace FiveLanes.Game;

/// <summary>A sound of menu and races. It doesn't wait in a pause: it falls silent and runs on.</summary>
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
