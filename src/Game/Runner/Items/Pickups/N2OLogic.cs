namespace FiveLanes.Game;

public interface IN2O
{
    /// <summary>A timed boost has run out; what it gave fades.</summary>
    void OnN2ORunout();

    /// <summary>It has faded. Told in every tick until the logic is switched off.</summary>
    void OnN2OFinish();
}

/// <summary>The speed that nitro, boost fields and the plane add to a car: it rises, holds for a time or without end, and fades.</summary>
public sealed class N2OLogic : LogicBase
{
    const float Endless = -1;

    IN2O? mListener;
    float mTargetN2OPower, mReductePower;

    /// <summary>Seconds into the present rise or fade, and of the whole boost; below 0 it has no end.</summary>
    float mProcessTime, mTotalTime;

    /// <summary>An endless boost follows the timed one.</summary>
    bool mEndlessSpeedUp;

    /// <summary>Rises or holds; otherwise it fades.</summary>
    public bool pIsSpeedUp { get; private set; }

    /// <summary>Units a second.</summary>
    public float pCurrentN2OPower { get; private set; }

    public void RegisterListener(IN2O listener) => mListener = listener;
    public void RemoveListener() => mListener = null;

    /// <summary>Never lowers a stronger boost, nor shortens a longer one.</summary>
    /// <param name="totalTime">Seconds; below 0 until <see cref="StopSpeedUp"/>.</param>
    public void SetMaxN2OPower(float maxPower, float totalTime)
    {
        mTargetN2OPower = Math.Max(maxPower, pCurrentN2OPower);
        if (totalTime >= 0) (mProcessTime, mTotalTime) = (0, Math.Max(mTotalTime, totalTime));
        else if (mProcessTime < mTotalTime) mEndlessSpeedUp = true;
        else HoldWithoutEnd();
        pIsSpeedUp = true;
    }

    /// <summary>Ends an endless boost; a timed one runs on.</summary>
    public void StopSpeedUp()
    {
        if (mTotalTime < 0 && pIsSpeedUp) Fade();
        mEndlessSpeedUp = false;
    }

    public void ResetPower()
    {
        pIsSpeedUp = mEndlessSpeedUp = false;
        pCurrentN2OPower = mTargetN2OPower = mReductePower = mProcessTime = mTotalTime = 0;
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
        if (mTotalTime < 0 || mProcessTime < mTotalTime) return;
        Fade();
        mListener?.OnN2ORunout();
        if (!mEndlessSpeedUp) return;
        mEndlessSpeedUp = false;
        HoldWithoutEnd();
        pIsSpeedUp = true;
    }

    void Fade()
    {
        pIsSpeedUp = false;
        (mReductePower, mProcessTime) = (pCurrentN2OPower, 0);
    }

    /// <summary>As if it had already risen.</summary>
    void HoldWithoutEnd() => (mProcessTime, mTotalTime) = (RoadDefine.ACC_TOTAL_TIME, Endless);
}
