namespace FiveLanes.Game;

public enum AudioType { BgMusic, Sound }

/// <summary>One sound and the source that plays it.</summary>
public class AudioUnit(string audioId, AudioType audioType, SoundSource source)
{
    public string pAudioId { get; } = audioId;

    /// <summary>As it was first played.</summary>
    public AudioType pAudioType { get; } = audioType;

    /// <summary>Null once its object has gone.</summary>
    public SoundSource? pAudioSource => source.Alive() ? source : null;

    /// <summary>From the beginning, after some seconds.</summary>
    public void Play(float delay = 0)
    {
        if (pAudioSource is not { } playing) return;
        playing.Enabled = true;
        playing.Play(delay);
    }

    public void Stop()
    {
        if (pAudioSource is not { } playing) return;
        playing.Stop();
        playing.Enabled = false;
    }

    /// <summary>Holds the sound at its place.</summary>
    public void Pause() => pAudioSource?.Pause();

    /// <summary>Goes on from there.</summary>
    public void UnPause() => pAudioSource?.Resume();

    public void ResumeAudio(bool resume)
    {
        if (resume) UnPause();
        else Pause();
    }

    public void Mute(bool mute)
    {
        if (pAudioSource is { } playing) playing.Mute = mute;
    }

    public void Destroy() => pAudioSource?.Object.Destroy();
}
