namespace FiveLanes.Game;

/// <summary>
/// A sound as menu and races know it: paused it is only silent and runs on, like music that is switched off. As an
/// <see cref="AudioUnit"/> the same sound rests at its place.
/// </summary>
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
