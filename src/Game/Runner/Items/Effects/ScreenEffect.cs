namespace FiveLanes.Game;

/// <summary>A picture over the whole screen, for some time or until it is taken away.</summary>
/// <param name="name">Of its template.</param>
/// <param name="time">Seconds; 0: until it is removed.</param>
/// <param name="depth">Distance before the camera.</param>
public class ScreenEffect(uint id, string name, float time, float depth = 10)
{
    const string EFFECT_PATH = "Prefabs/ScreenEffect/{0}/{0}";

    Action? mOnEffectFinish;
    float mTimePass;

    public uint pEffectId => id;

    public string Sound { get; init; } = "";
    public float SoundDelay { get; init; }

    /// <summary>Goes on in a pause.</summary>
    public bool Unscaled { get; init; }

    /// <summary>Null without a template, and when its time is over.</summary>
    public SceneObject? mEffectObject { get; private set; }

    /// <param name="finish">When its time is over.</param>
    public void SetEffectFinish(Action finish) => mOnEffectFinish = finish;

    /// <summary>Data that only the caller has.</summary>
    public virtual void SetRuntimeData(ParamTable pt) { }

    public void CreateEffect(SceneObject eye)
    {
        mEffectObject = World.Current.Assets.Template(string.Format(EFFECT_PATH, name))?.Copy();
        SetParent(eye);
        AudioManager.Instance.PlayAudio(Sound, null, false, true, AudioType.Sound, SoundDelay);
    }

    protected void SetParent(SceneObject eye)
    {
        if (mEffectObject == null) return;
        mEffectObject.SetParent(eye, keepPlace: false);
        mEffectObject.LocalPosition = new(0, 0, depth);
        LayerHelper.SetLayer(mEffectObject, eye.Layer);
    }

    /// <returns>False when its time is over.</returns>
    public bool Update(float deltaTime)
    {
        mTimePass += Unscaled ? TimeManager.unscaledDeltaTime : deltaTime;
        OnUpdate();
        if (time <= 0 || mTimePass < time) return true;
        mOnEffectFinish?.Invoke();
        return false;
    }

    protected virtual void OnUpdate() { }

    public void Release()
    {
        if (mEffectObject.Alive()) mEffectObject.Destroy();
        mEffectObject = null;
    }
}

/// <summary>Flies before a camera that the caller names, among the things of the road.</summary>
public class SE_N2O(uint id, string name, float depth) : ScreenEffect(id, name, 0, depth)
{
    public override void SetRuntimeData(ParamTable pt)
    {
        if (pt.GetObject<SceneObject>("EffectAttachNode") is { } eye) SetParent(eye);
    }
}

/// <summary>More lines the faster the player's car is.</summary>
public sealed class SE_SpeedLine(uint id, string name) : SE_N2O(id, name, 0)
{
    /// <summary>Lines a second for each unit a second above the speed where they begin.</summary>
    const float LinesPerSpeed = 1.5f, FirstSpeed = 35, MostLines = 60;

    protected override void OnUpdate()
    {
        if (CarManager.Instance.pHostPlayerCar is not { } car || mEffectObject?.Get<Particles>() is not { } lines) return;
        lines.Rate = Math.Clamp((car.pCarAI.pCurrentVelocity.Z - FirstSpeed) * LinesPerSpeed, 0, MostLines);
        // It switched itself off while there were no lines.
        if (lines.Rate > 0) mEffectObject.SetActive(true);
    }
}

/// <summary>Shown on the side of a near miss.</summary>
public sealed class SE_ThrillingPass(uint id, string name, float time) : ScreenEffect(id, name, time)
{
    const float Height = 0.5f;

    public override void SetRuntimeData(ParamTable pt) => mEffectObject?.LocalPosition = mEffectObject.LocalPosition with { X = pt.GetFloat("TPS"), Y = Height };
}
