namespace FiveLanes.Game;

/// <summary>Counts what comes in quick succession, and calls back once when nothing more has come for a while.</summary>
public sealed class Counter : ObjectBase
{
    public const string COUNT_STRING = "Count";

    float mTimePass;
    bool mIsActive = true;

    /// <summary>Seconds without an event that end the count.</summary>
    public float pCounterInterval { get; set; }

    /// <summary>Gets the number under the name "Count".</summary>
    public OnTimeFinishCallBack? pCallBack { get; set; }

    public int pCount { get; private set; }

    /// <summary>A new counter, which already runs.</summary>
    public static Counter CreateCounter(float interval, OnTimeFinishCallBack? callBack) => new() { pCounterInterval = interval, pCallBack = callBack };

    public void AddCount()
    {
        pCount++;
        mTimePass = 0;
    }

    /// <summary>Starts to count again after the call.</summary>
    public void Reactive()
    {
        pCount = 0;
        mTimePass = 0;
        mIsActive = true;
    }

    protected override void OnUpdate(float deltaTime)
    {
        if (!mIsActive) return;
        mTimePass += deltaTime;
        if (mTimePass < pCounterInterval || pCallBack == null) return;
        var table = new ParamTable();
        table.SetInt32(COUNT_STRING, pCount);
        mIsActive = false;
        pCallBack(table);
    }
}
