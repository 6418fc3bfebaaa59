namespace FiveLanes.Game.Tests;

public class AudioTests
{
    public AudioTests()
    {
        World.New();
        (RCPlayerData.Instance.pIsSound, RCPlayerData.Instance.pIsMusic) = (true, true);
    }

    static SEHAudioManager Audio => SEHAudioManager.Instance;

    static SoundSource Play(string id, AudioType type = AudioType.Sound, bool loop = false) => Audio.PlayAudio(id, loop, true, type)!.pAudioSource!;

    [Fact]
    public void Pick_ups_in_a_row_sound_higher_and_higher()
    {
        var pitches = new List<float>();
        for (var i = 0; i < 10; i++)
        {
            // The last one comes after a longer break.
            World.Current.Run(i == 9 ? 0.55f : 0.4f);
            Audio.PlayCoinAudio("Game_Coin");
            pitches.Add(MathF.Round(World.Current.Sounds.Playing.Single().Pitch, 1));
        }
        Assert.Equal([1, 1.3f, 1.6f, 1.9f, 2.2f, 2.5f, 2.8f, 1, 1.3f, 1], pitches);
    }

    [Fact]
    public void A_sound_played_again_starts_anew()
    {
        var source = Play("Vic");
        World.Current.Run(0.5f);
        Assert.Same(source, Play("Vic"));
        Assert.Equal((0, 1), (source.Time, World.Current.Sounds.Playing.Count));
        Assert.Null(Audio.PlayAudio("nothing", false, true, AudioType.Sound));
        Assert.Contains(World.Current.Journal.Lines, line => line.Text == "没有这个声音 = nothing");
    }

    [Fact]
    public void Music_and_sounds_stop_and_mute_apart()
    {
        var (music, sound) = (Play("Background", AudioType.BgMusic, loop: true), Play("Vic"));
        Audio.StopAllAudio();
        Assert.Equal((true, false), (music.IsPlaying, sound.IsPlaying));
        Audio.SetBGVolume(0.2f);
        Assert.Equal((0.2f, 1), (music.Volume, sound.Volume));
        Audio.ClearAllAudio();
        World.Current.Tick();
        Assert.Empty(World.Current.Sounds.Playing);
    }

    [Fact]
    public void Both_games_have_the_same_switches_and_the_window_without_focus_silences_all()
    {
        var (music, sound) = (Play("Background", AudioType.BgMusic, loop: true), Runner("Vic"));
        Audio.SwitchMusic();
        Assert.Equal(0b110, DataCenter.Instance.PlayerData.GameCtl);
        GameProgram.Focus(false);
        Assert.Equal((0, 0, 0), (music.Loudness, sound.Loudness, Runner("Boom").Loudness));
        GameProgram.Focus(true);
        Assert.Equal((0, 1, 1), (music.Loudness, sound.Loudness, Runner("Boom").Loudness));
        Audio.SwitchSound();
        Assert.Equal((0, 0), (Play("Vic").Loudness, Runner("Boom").Loudness));
        Audio.SwitchMusic();
        Assert.Equal(1, music.Loudness);

        static SoundSource Runner(string id) => AudioManager.Instance.PlayAudio(id, null, false, true, AudioType.Sound)!.pAudioSource!;
    }

    [Fact]
    public void An_engine_rests_in_a_pause_and_a_voice_ends()
    {
        var (engine, voice) = (Play("Drive", loop: true), Play("Vic"));
        TimeManager.Instance.GamePause();
        Assert.Equal((false, true), (engine.IsHeard, voice.IsHeard));
        Assert.True(Play("Magnet", loop: true).IsHeard); // the page's own
        TimeManager.Instance.GameResume();
        Assert.True(engine.IsHeard);
        Audio.StopLoops();
        Assert.Equal((false, true), (engine.IsPlaying, voice.IsPlaying));
    }

    [Fact]
    public void The_chosen_driver_speaks_at_once_and_then_every_ten_seconds()
    {
        new SceneObject("game").Add<GameInterface>();
        CMRoleInfoData.LoadConfig();
        MainSceneDef.Instance.PlaySwitchRoleAudio(2101);
        var heard = new List<int>();
        for (var second = 0; second < 25; second++)
        {
            if (World.Current.Sounds.Playing.Any(source => source.Time < 0.5f && source.Sound!.Name.StartsWith("VO_2101"))) heard.Add(second);
            World.Current.Run(1);
        }
        Assert.Equal([0, 10, 20], heard);
        MainSceneDef.Instance.StopAllRoleAudio();
        for (var second = 0; second < 20; second++)
        {
            Assert.DoesNotContain(World.Current.Sounds.Playing, source => source.Sound!.Name.StartsWith("VO_"));
            World.Current.Run(1);
        }
    }
}
