namespace FiveLanes.Game;

public enum Direction { Reverse = -1, Toggle, Forward, Stop }

/// <summary>
/// Drives one property of its object from a start to an end value. It plays while it is enabled, and ends disabled. Its factor
/// runs from 0 to 1 and back; easing and curve turn it into the value that is shown.
/// </summary>
public abstract partial class UITweenerBase : Component
{
    public enum Style { Once, Loop, PingPong }

    /// <summary>Change of the factor in a second for a tween that takes no time.</summary>
    const float AtOnce = 1000;

    public Method method;
    public Style style;

    /// <summary>Leaves the curve out.</summary>
    public bool withoutCurve;

    /// <summary>Shapes the eased value; null: it stays as it is.</summary>
    public Curve? animationCurve = Curve.Straight;

    /// <summary>Goes on in a pause and in slow motion.</summary>
    public bool ignoreTimeScale = true;

    /// <summary>Seconds before the factor moves, after each start.</summary>
    public float delay;

    /// <summary>Seconds from one end to the other.</summary>
    public float duration = 1;

    /// <summary>Stronger forms of EaseIn, EaseOut and EaseInOut.</summary>
    public bool steeperCurves;

    /// <summary>Tells tweens of one object apart; <see cref="Begin{T}(SceneObject, float)"/> uses group 0.</summary>
    public int tweenGroup;
    public string tweenName = "";

    Action<UITweenerBase>? mOnFinish;
    bool mStarted;
    float mStartTime, mDuration, mAmountPerDelta = AtOnce, mFactor;

    /// <summary>The tween whose listeners are being called.</summary>
    public static UITweenerBase? current
    {
        get => World.Current.Find<UITweenerBase>();
        private set => World.Current.SetSingle(value);
    }

    /// <summary>Factor a second, below 0 when it plays backwards.</summary>
    public float amountPerDelta
    {
        get
        {
            if (mDuration == duration) return mAmountPerDelta;
            mDuration = duration;
            return mAmountPerDelta = MathF.CopySign(duration > 0 ? 1 / duration : AtOnce, mAmountPerDelta);
        }
    }

    /// <summary>0 to 1. Setting it shows nothing yet.</summary>
    public float tweenFactor { get => mFactor; set => mFactor = Math.Clamp(value, 0, 1); }

    public Direction direction => amountPerDelta >= 0 ? Direction.Forward : Direction.Reverse;

    /// <summary>Shows the value at a factor that easing and curve have shaped; it may lie outside 0 to 1.</summary>
    protected abstract void OnUpdate(float factor, bool isFinished);

    /// <summary>Once, before the first update.</summary>
    protected virtual void ChildInit() { }
    public void InitState() => ChildInit();

    /// <summary>For the editor: sets start or end to the present value.</summary>
    public virtual void SetStartToCurrentValue() { }
    public virtual void SetEndToCurrentValue() { }

    public void PlayForward() => Play(true);
    public void PlayReverse() => Play(false);

    public void Play(bool forward = true)
    {
        mAmountPerDelta = MathF.CopySign(amountPerDelta, forward ? 1 : -1);
        Enabled = true;
        FirstUpdate();
    }

    /// <summary>Stays where it is.</summary>
    public void Stop() => Enabled = false;

    /// <summary>From the beginning forwards, from anywhere else the other way.</summary>
    public void Toggle()
    {
        mAmountPerDelta = mFactor > 0 ? -amountPerDelta : MathF.Abs(amountPerDelta);
        Enabled = true;
    }

    /// <summary>To the beginning of the present direction.</summary>
    public void ResetToBeginning() => ResetToBeginning(amountPerDelta >= 0);

    public void ResetToBeginning(bool forward)
    {
        mStarted = false;
        mFactor = forward ? 0 : 1;
        Sample(mFactor, false);
    }

    /// <summary>The listener is called at each end, once even if it was added twice, and isn't removed.</summary>
    public void AddOnFinished(Action<UITweenerBase> listener)
    {
        mOnFinish -= listener;
        mOnFinish += listener;
    }

    public void RemoveOnFinished(Action<UITweenerBase> listener) => mOnFinish -= listener;
    public void RemoveAllOnFinished() => mOnFinish = null;

    protected override void OnStart()
    {
        ChildInit();
        FirstUpdate();
    }

    protected override void Update() => Advance(Delta);

    protected override void OnDisabled() => mStarted = false;

    protected float Delta => ignoreTimeScale ? TimeManager.unscaledDeltaTime : TimeManager.deltaTime;

    /// <summary>Fixes the start time and shows the present value in this very tick.</summary>
    void FirstUpdate() => Advance(0);

    protected void Advance(float delta)
    {
        var time = ignoreTimeScale ? TimeManager.unscaledTime : TimeManager.time;
        if (!mStarted)
        {
            mStarted = true;
            mStartTime = time + delay;
        }
        if (mStartTime > time) return;
        mFactor += amountPerDelta * delta;
        if (style == Style.PingPong && mFactor is < 0 or > 1)
        {
            var over = MathF.Abs(mFactor) % 1;
            mFactor = mFactor > 1 ? 1 - over : over;
            mAmountPerDelta = -mAmountPerDelta;
        }
        else if (style == Style.Loop && mFactor is < 0 or > 1) mFactor -= MathF.Floor(mFactor);
        if (style != Style.Once || (duration != 0 && mFactor is >= 0 and <= 1)) Sample(mFactor, false);
        else Finish();
    }

    void Finish()
    {
        var end = mAmountPerDelta > 0 ? 1 : 0;
        mFactor = duration == 0 ? end : Math.Clamp(mFactor, 0, 1);
        Sample(mFactor, true);
        if (mFactor == end) Enabled = false;
        // While listeners are called for another tween's end, this one ends without calling its own.
        if (current.Alive()) return;
        current = this;
        try { mOnFinish?.Invoke(this); }
        finally { current = null; }
    }
}
