namespace FiveLanes.Game;

/// <summary>Music or sound effect: the player can switch each off.</summary>
public enum AudioType { BgMusic, Sound }

/// <summary>One sound that has been played before, ready to be played again.</summary>
public sealed class SEHAudioUnit;

/// <summary>Plays every sound of menus and races, by the name of its file under Audio/.</summary>
public sealed class SEHAudioManager : MonoSingleton<SEHAudioManager>
{
    /// <summary>Reads the music of menus and races ahead of its use.</summary>
    public void PreLoad() { }

    /// <summary>From the beginning, also when it is playing; null if there is no such sound.</summary>
    public SEHAudioUnit? PlayAudio(string audioId, bool loop, bool isPlayOnAwake, AudioType type) => null;

    public void StopBackground() { }
    public void SetBGVolume(float value) { }
    public void MuteAllAudio(bool b) { }
    public void ClearAllAudio() { }
}
