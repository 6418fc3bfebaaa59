namespace FiveLanes.Game;

public interface IN2O
{
    /// <summary>A timed boost has run out; what it gave fades.</summary>
    void OnN2ORunout();

    /// <summary>It has faded. Called in every tick until the logic is switched off.</summary>
    void OnN2OFinish();
}

/// <summary>
/// The speed that nitro, boost fields and the plane add to a car. It rises while there is a boost, timed or without end, and fades
/// when there is none.
/// </summary>
public sealed class N2OLogic : LogicBase
{
    IN2O? mListener;

    /// <summary>The power to which it rises, and the one from which it fades.</summary>
    float mTargetN2OPower, mReductePower;

    /// <summary>Seconds into the present rise or fade.</summary>
    float mProcessTime;

    /// <summary>Of the timed boost, seconds in all and left; 0: there is none.</summary>
    float mTotalTime, mTimeLeft;

    /// <summary>There is a boost that only <see cref="StopSpeedUp"/> ends.</summary>
    bool mIsEndless;

    public bool pIsSpeedUp => mTimeLeft > 0 || mIsEndless;

    /// <summary>Units a second.</summary>
    public float pCurrentN2OPower { get; private set; }

    public void RegisterListener(IN2O listener) => mListener = listener;
    public void RemoveListener() => mListener = null;

    /// <summary>Never lowers a stronger boost, nor shortens a longer one.</summary>
    /// <param name="totalTime">Seconds; below 0 until <see cref="StopSpeedUp"/>.</param>
    public void SetMaxN2OPower(float maxPower, float totalTime)
    {
        mTargetN2OPower = Math.Max(maxPower, pCurrentN2OPower);
        if (totalTime >= 0)
        {
            mProcessTime = 0;
            mTimeLeft = mTotalTime = Math.Max(mTimeLeft > 0 ? mTotalTime : 0, totalTime);
            return;
        }
        // One without end is there at once.
        if (mTimeLeft <= 0) mProcessTime = RoadDefine.ACC_TOTAL_TIME;
        mIsEndless = true;
    }

    /// <summary>Ends an endless boost; a timed one runs on.</summary>
    public void StopSpeedUp()
    {
        if (!mIsEndless) return;
        mIsEndless = false;
        if (mTimeLeft <= 0) Fade();
    }

    /// <summary>Ends a timed boost; an endless one goes on.</summary>
    public void StopTimed()
    {
        if (mTimeLeft <= 0) return;
        mTimeLeft = 0;
        if (!mIsEndless) Fade();
    }

    public void ResetPower()
    {
        mIsEndless = false;
        pCurrentN2OPower = mTargetN2OPower = mReductePower = mProcessTime = mTotalTime = mTimeLeft = 0;
    }

    protected override void OnActive() => ResetPower();
    protected override void OnDeactive() => ResetPower();

    protected override void OnLogicUpdate(float deltaTime)
    {
        mProcessTime += deltaTime;
        if (!pIsSpeedUp)
        {
            var faded = mProcessTime / RoadDefine.ACC_REDUCTE_TOTAL_TIME;
            pCurrentN2OPower = float.Lerp(mReductePower, 0, Math.Min(faded, 1));
            if (faded >= 1) mListener?.OnN2OFinish();
            return;
        }
        pCurrentN2OPower = float.Lerp(pCurrentN2OPower, mTargetN2OPower, Math.Min(mProcessTime / RoadDefine.ACC_TOTAL_TIME, 1));
        if (mTimeLeft <= 0 || (mTimeLeft -= deltaTime) > 0) return;
        if (!mIsEndless) Fade();
        mListener?.OnN2ORunout();
    }

    void Fade() => (mReductePower, mProcessTime) = (pCurrentN2OPower, 0);
}
