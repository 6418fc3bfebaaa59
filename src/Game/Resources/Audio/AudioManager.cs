namespace FiveLanes.Game;

/// <summary>One sound of the runner game and the source that plays it.</summary>
public sealed class AudioUnit(string audioId, AudioType audioType, SoundSource source)
{
    public string pAudioId { get; } = audioId;
    public AudioType pAudioType { get; } = audioType;

    /// <summary>Null once its object has gone.</summary>
    public SoundSource? pAudioSource => source.Alive() ? source : null;

    /// <param name="delay">Seconds.</param>
    public void Play(float delay)
    {
        if (pAudioSource is not { } playing) return;
        playing.Object.SetActive(true);
        playing.Play(delay);
    }

    public void Stop()
    {
        if (pAudioSource is not { } playing) return;
        playing.Stop();
        playing.Object.SetActive(false);
    }

    public void Pause() => pAudioSource?.Pause();
    public void UnPause() => pAudioSource?.Resume();

    public void ResumeAudio(bool resume)
    {
        if (resume) UnPause();
        else Pause();
    }

    public void Destroy() => pAudioSource?.Object.Destroy();
}

/// <summary>
/// Plays the sounds of the runner game and of some widgets, "Audio/{name}", one source for each name. The player's switches for
/// music and sound decide whether a sound starts; one that plays goes on.
/// </summary>
public sealed class AudioManager : SystemBase
{
    readonly Dictionary<string, AudioUnit> AudioDic = [];
    SceneObject? mRoot;

    public static AudioManager Instance => World.Current.Single<AudioManager>();

    /// <summary>Sounds outlive the scene that started them.</summary>
    SceneObject Root => mRoot.Alive() ? mRoot : mRoot = new SceneObject(nameof(AudioManager)) { SurvivesLoads = true };

    /// <param name="sender">Who plays it; sounds come from everywhere alike.</param>
    /// <param name="isPlayOnAwake">Off: the sound is only made ready.</param>
    /// <param name="delay">Seconds.</param>
    /// <returns>Null when the switch is off or there is no such sound.</returns>
    public AudioUnit? PlayAudio(string audioId, SceneObject? sender, bool loop, bool isPlayOnAwake, AudioType type, float delay = 0)
    {
        if (!IsOn(type)) return null;
        if (GetAudioUnit(audioId) is { } known)
        {
            known.Play(delay);
            return known;
        }
        var unit = PlayAudioList(audioId, sender, loop, isPlayOnAwake, type, delay);
        if (unit != null) AudioDic[audioId] = unit;
        return unit;
    }

    /// <summary>A sound of its own each time, which no name reaches afterwards.</summary>
    public AudioUnit? PlayAudioList(string audioId, SceneObject? sender, bool loop, bool isPlayOnAwake, AudioType type, float delay = 0)
    {
        if (audioId == "" || !IsOn(type)) return null;
        if (World.Current.Assets.Sound("Audio/" + AudioNameDef.FileOf(audioId)) is not { } sound)
        {
            Logger.Error("Audio/" + audioId);
            return null;
        }
        var source = new SceneObject("Audio_" + audioId, Root).Add<SoundSource>();
        source.Sound = sound;
        source.Loop = loop;
        if (isPlayOnAwake) source.Play(delay);
        return new(audioId, type, source);
    }

    static bool IsOn(AudioType type) =>
        type == AudioType.BgMusic ? DataCenter.Instance.PlayerData.IsMusicOpen : DataCenter.Instance.PlayerData.IsSoundOpen;

    /// <summary>One whose object has gone counts as none.</summary>
    public AudioUnit? GetAudioUnit(string id) => AudioDic.GetValueOrDefault(id) is { pAudioSource: not null } unit ? unit : null;

    /// <summary>Seconds; 0 for a sound that was never played.</summary>
    public float GetAudioTime(string audioId) => GetAudioUnit(audioId)?.pAudioSource?.Sound?.Length ?? 0;
    public bool IsHasAudio(string audioId) => AudioDic.ContainsKey(audioId);
    public bool IsAudioPlaying(string audioId) => GetAudioUnit(audioId)?.pAudioSource?.IsPlaying ?? false;
    public void StopAudio(string audioId) => GetAudioUnit(audioId)?.Stop();
    public void StopBackground() => Stop(AudioType.BgMusic);

    /// <summary>All but the music.</summary>
    public void StopAllMusic() => Stop(AudioType.Sound);

    public void StopAllAudio()
    {
        foreach (var unit in AudioDic.Values) unit.Stop();
    }

    /// <summary>Silence; the sources stay.</summary>
    public void ClearAllAudio() => StopAllAudio();

    public void RemoveAudio(string audioId)
    {
        if (AudioDic.Remove(audioId, out var unit)) unit.Destroy();
    }

    /// <summary>Lets paused sounds go on, once a window that comes back has settled.</summary>
    public IEnumerator<Wait> Refocus()
    {
        for (var frame = 0; frame < 3; frame++) yield return Wait.EndOfTick;
        foreach (var unit in AudioDic.Values) unit.UnPause();
    }

    protected override void OnSystemLevelGoingUnload()
    {
        StopBackground();
        foreach (var unit in AudioDic.Values)
            if (unit.pAudioSource is { Loop: true }) unit.Stop();
    }

    void Stop(AudioType type)
    {
        foreach (var unit in AudioDic.Values)
            if (unit.pAudioType == type) unit.Stop();
    }
}
