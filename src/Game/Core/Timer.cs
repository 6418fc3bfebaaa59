namespace FiveLanes.Game;

public delegate void OnTimeFinishCallBack(ParamTable? table);

public delegate void OnTimeIntervalCallBack(ParamTable? table);

/// <summary>Counts the time that its owner hands to <see cref="Update"/>, and calls back at intervals and at the end.</summary>
public sealed class Timer(float totalTime = 0)
{
    float mTotalTime = totalTime, mTimePass, mIntervalTime;
    double mIntervalTimePass; // more exact: 60 sixtieths are to be a second, each time
    OnTimeIntervalCallBack? mIntervalCallBack;
    OnTimeFinishCallBack? mCallBack;
    ParamTable? mTable;

    public bool pIsFinish { get; private set; }
    public bool pIsPlaying { get; private set; } = true;

    public static Timer CreateTimer(float totalTime, OnTimeFinishCallBack? callBack, ParamTable? table) =>
        new(totalTime) { mCallBack = callBack, mTable = table };

    public void SetTotalTime(float time) => mTotalTime = time;
    public void SetCallback(OnTimeFinishCallBack? callBack) => mCallBack = callBack;
    public void SetCallbackParam(ParamTable? table) => mTable = table;
    public void SetIntervalCallback(float intervalTime, OnTimeIntervalCallBack? callBack) =>
        (mIntervalTime, mIntervalCallBack) = (intervalTime, callBack);

    public void Start()
    {
        Reset();
        pIsPlaying = true;
    }

    /// <summary>Starts from 0 again; a paused timer stays paused.</summary>
    public void Reset()
    {
        mIntervalTimePass = mTimePass = 0;
        pIsFinish = false;
    }

    public void Stop()
    {
        pIsFinish = true;
        pIsPlaying = false;
    }

    public void Pause() => pIsPlaying = false;
    public void Resume() => pIsPlaying = true;

    public void Update(float deltaTime)
    {
        if (!pIsPlaying || pIsFinish) return;
        mTimePass += deltaTime;
        mIntervalTimePass += deltaTime;
        if (mIntervalTimePass >= mIntervalTime)
        {
            mIntervalTimePass = 0;
            mIntervalCallBack?.Invoke(mTable);
        }
        // The interval call may have started the timer again.
        if (mTimePass < mTotalTime) return;
        pIsFinish = true;
        mCallBack?.Invoke(mTable);
    }

    public void Destroy()
    {
        mCallBack = null;
        mTable = null;
        mIntervalTimePass = mTimePass = 0;
        pIsFinish = true;
    }
}
