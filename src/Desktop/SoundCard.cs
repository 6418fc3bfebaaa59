using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using FiveLanes.Engine;
using Raylib_cs;
using Sound = FiveLanes.Engine.Sound;

namespace FiveLanes.Desktop;

/// <summary>What a source wants to be heard, as of the last tick.</summary>
readonly record struct Wanted(SoundSource Source, Sound Sound, int Starts, bool Heard, bool Loop, float Volume, float Pitch);

/// <summary>
/// Makes heard what the world's sources play. All reading and playing happens on a thread of its own: no picture waits for a
/// file, and no long load makes a gap in the music. Without a sound card it does nothing.
/// </summary>
sealed class SoundCard : IDisposable
{
    static readonly TimeSpan Beat = TimeSpan.FromMilliseconds(10);

    /// <summary>How long the end waits for the card. A sound server that has gone meanwhile would never let go of it.</summary>
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(1);

    readonly List<Wanted> wanted = [];
    readonly Dictionary<SoundSource, Voice> voices = [];
    readonly Dictionary<Sound, Raylib_cs.Sound> samples = [];
    readonly Timer? playing;

    public SoundCard()
    {
        if (OperatingSystem.IsLinux()) Silence();
        Raylib.InitAudioDevice();
        if (Raylib.IsAudioDeviceReady()) playing = new(_ => Play(), null, Beat, Beat);
    }

    /// <summary>Without a card the system's library would fill the terminal with complaints.</summary>
    static unsafe void Silence()
    {
        [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
        static void Ignore() { }

        if (NativeLibrary.TryLoad("libasound.so.2", out var library) && NativeLibrary.TryGetExport(library, "snd_lib_error_set_handler", out var set))
            ((delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<void>, int>)set)(&Ignore);
    }

    /// <summary>Takes over the state of all sources.</summary>
    public void Follow(Sounds sounds)
    {
        if (playing == null) return;
        lock (wanted)
        {
            wanted.Clear();
            foreach (var source in sounds.Playing)
                if (source.Sound != null)
                    wanted.Add(new(source, source.Sound, source.Starts, source.IsHeard, source.Loop, source.Loudness, source.Pitch));
        }
    }

    void Play()
    {
        // The last call may still be reading a file: this one is left out then.
        if (!Monitor.TryEnter(voices)) return;
        try
        {
            foreach (var voice in voices.Values) voice.IsWanted = false;
            lock (wanted)
                foreach (var want in wanted)
                {
                    if (!voices.TryGetValue(want.Source, out var voice)) voices[want.Source] = voice = new();
                    (voice.Want, voice.IsWanted) = (want, true);
                }
            foreach (var (source, voice) in voices)
                if (!voice.Play(samples)) voices.Remove(source);
        }
        finally { Monitor.Exit(voices); }
    }

    public void Dispose()
    {
        if (playing == null) return;
        playing.Dispose();
        var closing = new Thread(Close) { IsBackground = true, Name = "sound" };
        closing.Start();
        closing.Join(Patience);
    }

    void Close()
    {
        lock (voices)
        {
            // The timer may still call once more.
            lock (wanted) wanted.Clear();
            foreach (var voice in voices.Values) voice.End();
            voices.Clear();
            Raylib.CloseAudioDevice();
        }
    }
}

/// <summary>One source's sound on the card: loops are read bit by bit, short sounds lie in memory.</summary>
sealed class Voice
{
    /// <summary>Seconds by which the card may lag behind the world's clock: a sound that ends by itself isn't cut off.</summary>
    const float Lag = 0.3f;

    Music? music;
    Raylib_cs.Sound? sample;
    int starts = -1;
    bool paused;
    double started;

    public Wanted Want { get; set; }
    public bool IsWanted { get; set; }

    /// <returns>False when there is nothing left to hear.</returns>
    public bool Play(Dictionary<Sound, Raylib_cs.Sound> samples)
    {
        if (!IsWanted)
        {
            var ringsOut = sample is { } last && Raylib.IsSoundPlaying(last) && Raylib.GetTime() - started > Want.Sound.Length / Want.Pitch - Lag;
            if (!ringsOut) End();
            return ringsOut;
        }
        if (Want.Heard && starts != Want.Starts) Start(samples);
        if (starts < 0) return true;
        if (music is { } stream)
        {
            Raylib.SetMusicVolume(stream, Want.Volume);
            Raylib.SetMusicPitch(stream, Want.Pitch);
            if (paused == Want.Heard) Pause(stream, Raylib.PauseMusicStream, Raylib.ResumeMusicStream);
            Raylib.UpdateMusicStream(stream);
        }
        else if (sample is { } sound)
        {
            Raylib.SetSoundVolume(sound, Want.Volume);
            Raylib.SetSoundPitch(sound, Want.Pitch);
            if (paused == Want.Heard) Pause(sound, Raylib.PauseSound, Raylib.ResumeSound);
        }
        return true;
    }

    void Pause<T>(T sound, Action<T> pause, Action<T> resume)
    {
        paused = !Want.Heard;
        (paused ? pause : resume)(sound);
    }

    void Start(Dictionary<Sound, Raylib_cs.Sound> samples)
    {
        End();
        (starts, paused, started) = (Want.Starts, false, Raylib.GetTime());
        if (Want.Loop)
        {
            music = Raylib.LoadMusicStream(Want.Sound.File);
            Raylib.PlayMusicStream(music.Value);
            return;
        }
        if (!samples.TryGetValue(Want.Sound, out var loaded)) samples[Want.Sound] = loaded = Raylib.LoadSound(Want.Sound.File);
        sample = Raylib.LoadSoundAlias(loaded);
        Raylib.PlaySound(sample.Value);
    }

    public void End()
    {
        if (music is { } stream) Raylib.UnloadMusicStream(stream);
        if (sample is { } sound) Raylib.UnloadSoundAlias(sound);
        (music, sample) = (null, null);
    }
}
