namespace FiveLanes.Game;

/// <summary>An effect that a table describes: what is seen and heard, and for how long.</summary>
public class EffectBase(uint effectId, uint instanceId, ParamTable data) : ObjectBase
{
    /// <summary>Keys of the table.</summary>
    public static class EFFECT_NAME_DEFINE
    {
        /// <summary>Seconds; without it the effect plays until it is stopped.</summary>
        public const string DURATION = "Duration";
        public const string MODEL_PATH = "ModelPath", AUDIO_PATH = "AudioPath";

        /// <summary>Goes on in a pause.</summary>
        public const string UNSCALE_TIME = "UnscaleTime";
        public const string RT_ATTACH_NODE = "RT_AttachNode", RT_POSITION = "RT_Position";
    }

    readonly float mDuration = data.GetFloat(EFFECT_NAME_DEFINE.DURATION);
    readonly bool mUnscaleTime = data.GetBool(EFFECT_NAME_DEFINE.UNSCALE_TIME);
    float mTimePass;
    SceneObject? mEffectTrans;

    public uint pEffectId => effectId;
    public uint pInstanceId => instanceId;
    public bool pIsPlaying { get; private set; }

    public void Play()
    {
        if (pIsPlaying) return;
        pIsPlaying = true;
        mTimePass = 0;
        mEffectTrans ??= World.Current.Assets.Template(data.GetString(EFFECT_NAME_DEFINE.MODEL_PATH))?.Copy(data.GetObject<SceneObject>(EFFECT_NAME_DEFINE.RT_ATTACH_NODE));
        mEffectTrans?.LocalPosition = data.GetVector3(EFFECT_NAME_DEFINE.RT_POSITION);
        mEffectTrans?.SetActive(true);
        AudioManager.Instance.PlayAudio(data.GetString(EFFECT_NAME_DEFINE.AUDIO_PATH), null, false, true, AudioType.Sound);
    }

    public void Stop()
    {
        pIsPlaying = false;
        mEffectTrans?.SetActive(false);
    }

    protected override void OnUpdate(float deltaTime)
    {
        mTimePass += mUnscaleTime ? TimeManager.unscaledDeltaTime : deltaTime;
        if (mDuration > 0 && mTimePass >= mDuration) Stop();
    }

    protected override void OnDestroy() => mEffectTrans?.Destroy();
}
