namespace FiveLanes.Game;

public enum AudioType { BgMusic, Sound }

/// <summary>Sounds of buttons.</summary>
public static class Audio_UIBTN_NameDef
{
    public const string Button = "Com_ClickSelect", Button2 = "button2";
}

/// <summary>One sound and the source that plays it.</summary>
public sealed class SEHAudioUnit(string audioId, AudioType audioType, SoundSource source)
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

    public void Pitch(float pitch)
    {
        if (pAudioSource is { } playing) playing.Pitch = pitch;
    }

    public void SetVolume(float value)
    {
        if (pAudioSource is { } playing) playing.Volume = value;
    }

    /// <summary>Mutes; the sound runs on.</summary>
    public void Pause() => Mute(true);
    public void UnPause() => Mute(false);
    public void ResumeAudio(bool resume) => Mute(!resume);

    public void Mute(bool mute)
    {
        if (pAudioSource is { } playing) playing.Mute = mute;
    }

    public void Destroy() => pAudioSource?.Object.Destroy();
}
