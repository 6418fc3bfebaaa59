namespace FiveLanes.Game;

// What starts over each day: tasks, counters, sign-in, free toys and holiday tasks.
public sealed partial class RCPlayerData
{
    const string NoCounter = "不存在每日信息列表中Id=", NoHour = "时间id需要在0-23小时内,id=";

    /// <summary>New tasks and counters on a new day.</summary>
    public void RefreshTask() { }

    public void InitListTask() { }

    public bool HasTaskID(int id) => pListCurTaskID.Contains(id);

    public void SetTaskFinish(int id) { }

    public bool GetTaskFinish(int id) => false;

    public int GetTaskTarget(int id) => 0;

    public void InitListResetInfo() { }

    public int GetResetInfo(int id) => Get(pListResetInfo, id, 1, NoCounter);

    public int GetResetInfo(EGlobalResetDayInfo id) => GetResetInfo((int)id);

    /// <summary>Adds to a counter of the day; a negative number counts as positive.</summary>
    public void SetResetInfo(int id, int num) { }

    public void SetResetInfo(EGlobalResetDayInfo id, int num) => SetResetInfo((int)id, num);

    /// <summary>Whether the player may sign in now: once in 24 hours.</summary>
    public bool IsCanSign() => false;

    /// <summary>Whole hours between two dates, whichever comes first.</summary>
    public static int GetSubHours(DateTime startTimer, DateTime endTimer) => Math.Abs((int)(endTimer - startTimer).TotalHours);

    public void InitListFreeToyTip() => pListFreeToyTip = Entry.Row(0, 23, "|0");

    /// <summary>Whether the free toy of an hour was taken.</summary>
    public bool GetFreeToyTip(int id) => Get(pListFreeToyTip, id, 1, NoHour) == 1;

    public void SetFreeToyTip(int id) => Set(pListFreeToyTip, id, 1, 1, NoHour);

    public void ResetHolidayInfo() { }

    public void GetHolidayTaskCurTarget(int id, out int curNum, out int targetNum) => curNum = targetNum = 0;

    /// <summary>Adds to the progress of a holiday task.</summary>
    public void SetHolidayTaskCur(int id, int num) { }

    public void SetHolidayTaskTarget(int id, int target) { }

    public bool GetHolidayAward(int id) => false;

    public void SetHolidayAward(int id) { }
}
