using static FiveLanes.Game.ScreenEffectManager.EFFECT_TABLE_CFG;

namespace FiveLanes.Game;

/// <summary>Effects over the runner's whole screen, by their ids.</summary>
public sealed class ScreenEffectManager : SystemBase
{
    /// <summary>Keys of an effect's table.</summary>
    public static class EFFECT_TABLE_CFG
    {
        /// <summary>Seconds; 0 or less: until it is removed.</summary>
        public const string EFFECT_TIME = "EffectTime";
        public const string EFFECT_PATH = "EffectPath", EFFECT_AUDIO_PATH = "EffectAudio", EFFECT_AUDIO_DELAY = "EffectAudioDelay";

        /// <summary>Distance before the camera.</summary>
        public const string EFFECT_Z_DEPTH = "EffectZDepth";

        /// <summary>Goes on in a pause.</summary>
        public const string EFFECT_UNSCALE_TIME = "EffectUnscaleTime";

        /// <summary>A camera from the caller, for <see cref="ScreenEffect.SetRuntimeData"/>.</summary>
        public const string EFFECT_ATTACH_NODE = "EffectAttachNode";
    }

    public static ScreenEffectManager Instance => World.Current.Single<ScreenEffectManager>();

    /// <summary>Between <see cref="CreateScreenEffectRoot"/> and <see cref="ReleaseScreenEffect"/>.</summary>
    public ScreenEffectRoot? pScreenEffectRoot { get; private set; }

    /// <summary>An effect that isn't shown yet; null: there is none with this id.</summary>
    public ScreenEffect? GetEffect(uint id) => id switch
    {
        10001 => Make<SE_Smoke>(id, "40020", 10),
        10002 => Make<SE_Win>(id, "10015", 3.2f),
        10003 => Make<SE_Injury>(id, "10022", 0.5f),
        10004 => Make<SE_G2B>(id, "40067", 1.5f, 9.9f),
        10005 => Make<SE_B2G>(id, "40067", 1.5f, 9.9f),
        10006 => Make<SE_Skill>(id, "40052_pingmu", 2.5f, 9.8f, unscaled: true),
        10007 => Make<SE_GameOpenning>(id, "UI_10001", 1.38f, 9.9f),
        10008 => Make<SE_Dash>(id, "10026", 6),
        10009 => Make<SE_N2O>(id, "10026", -1),
        10010 => Make<SE_SpeedLine>(id, "UI_10002", -1, 0),
        10011 => Make<SE_ScreenSpeedLine>(id, "UI_10006", -1, 1),
        10012 => Make<SE_GameStart>(id, "UI_10009", -1, audio: AudioNameDef.ReadyGo, audioDelay: 1),
        10013 => Make<SE_Gungo>(id, "UI_10011", 2),
        10014 => Make<SE_Animal>(id, "10017", 1.8f),
        10015 => Make<SE_N2OScreen>(id, "UI_10015", 1.2f),
        10016 => Make<SE_TwoMore>(id, "UI_10016", 1),
        10017 => Make<SE_OneMore>(id, "UI_10017", 1),
        10018 => Make<SE_ThrillingPass>(id, "UI_10018", 1),
        _ => null,
    };

    static T Make<T>(uint id, string name, float time, float depth = 10, bool unscaled = false, string audio = "", float audioDelay = 0) where T : ScreenEffect, new()
    {
        var data = new ParamTable();
        data.SetString(EFFECT_PATH, $"Prefabs/ScreenEffect/{name}/{name}");
        data.SetFloat(EFFECT_TIME, time);
        data.SetFloat(EFFECT_Z_DEPTH, depth);
        data.SetBool(EFFECT_UNSCALE_TIME, unscaled);
        data.SetString(EFFECT_AUDIO_PATH, audio);
        data.SetFloat(EFFECT_AUDIO_DELAY, audioDelay);
        var effect = new T { pEffectId = id };
        effect.Init(data);
        return effect;
    }

    public void CreateScreenEffectRoot()
    {
        ReleaseScreenEffect();
        pScreenEffectRoot = new();
        pScreenEffectRoot.Init();
    }

    public void ReleaseScreenEffect()
    {
        pScreenEffectRoot?.Destroy();
        pScreenEffectRoot = null;
    }

    /// <returns>Null outside a run.</returns>
    public ScreenEffect? CreateScreenEffect(uint effectId)
    {
        if (pScreenEffectRoot == null || GetEffect(effectId) is not { } effect) return null;
        pScreenEffectRoot.CreateScreenEffect(effect);
        return effect;
    }

    public void RemoveScreenEffect(uint effectId) => pScreenEffectRoot?.RemoveEffect(effectId);

    protected override void OnSystemUpdate(float deltaTime) => pScreenEffectRoot?.Update(deltaTime);
}
