namespace FiveLanes.Game;

/// <summary>The runner game's way to its sounds. <see cref="SEHAudioManager"/> plays them.</summary>
public sealed class AudioManager : SystemBase
{
    public static AudioManager Instance => World.Current.Single<AudioManager>();

    static SEHAudioManager Ear => SEHAudioManager.Instance;

    /// <param name="audioId">Empty or null for things without a sound.</param>
    /// <param name="sender">Ignored: sounds have no place.</param>
    /// <param name="isPlayOnAwake">Off: the sound is only made ready.</param>
    /// <param name="delay">Seconds.</param>
    public AudioUnit? PlayAudio(
        string? audioId, SceneObject? sender = null, bool loop = false, bool isPlayOnAwake = true, AudioType type = AudioType.Sound, float delay = 0)
    {
        if (string.IsNullOrEmpty(audioId)) return null;
        var isNew = !IsHasAudio(audioId);
        var unit = Ear.PlayAudio(audioId, loop, isPlayOnAwake, type, delay);
        if (isNew && !isPlayOnAwake) unit?.Stop();
        return unit;
    }

    /// <summary>As <see cref="PlayAudio"/>, but each call has a sound of its own: two can play at once, and only the caller ends it.</summary>
    public AudioUnit? PlayAudioList(string? audioId, SceneObject? sender, bool loop, bool isPlayOnAwake, AudioType type, float delay = 0)
    {
        if (string.IsNullOrEmpty(audioId)) return null;
        var unit = Ear.PlayAnother(audioId, loop, type, delay);
        if (!isPlayOnAwake) unit?.Stop();
        return unit;
    }

    public AudioUnit? GetAudioUnit(string id) => Ear.GetAudioUnit(id);
    public float GetAudioTime(string audioId) => Ear.GetAudioTime(audioId);
    public bool IsHasAudio(string audioId) => Ear.IsHasAudio(audioId);
    public bool IsAudioPlaying(string audioId) => Ear.IsAudioPlaying(audioId);
    public void StopAudio(string audioId) => Ear.StopAudio(audioId);
    public void RemoveAudio(string audioId) => Ear.RemoveAudio(audioId);
    public void StopBackground() => Ear.StopBackground();

    /// <summary>All but the music.</summary>
    public void StopAllMusic() => Ear.StopAllAudio();

    public void StopAllAudio()
    {
        StopBackground();
        StopAllMusic();
    }

    /// <summary>Silence; the sources stay.</summary>
    public void ClearAllAudio() => StopAllAudio();
}
