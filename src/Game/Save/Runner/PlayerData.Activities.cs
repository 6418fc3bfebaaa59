namespace FiveLanes.Game;

// Golden eggs and the activities of the runner game.
public sealed partial class PlayerData
{
    const int Closed = 0, Ready = 1, Taken = 2;

    /// <summary>The first egg is ready, the others closed.</summary>
    public void InitEggActivity()
    {
        for (var egg = 1; egg <= LocalSetting.Eggs; egg++) DL0ActivityInfoData[egg] = egg == 1 ? Ready : Closed;
    }

    /// <summary>1 while an egg is ready, else the state of the last one.</summary>
    public int DayEggActivityFinish() =>
        DL0ActivityInfoData.ContainsValue(Ready) ? Ready : DL0ActivityInfoData.Values.LastOrDefault();

    /// <summary>The first ready egg, or 0.</summary>
    public int EggActivityTimes() => DL0ActivityInfoData.FirstOrDefault(egg => egg.Value == Ready).Key;

    /// <summary>How many eggs are open or taken; 1 for more than five.</summary>
    public int EggNextTime() => DL0ActivityInfoData.Values.Count(state => state != Closed) is <= 5 and var count ? count : 1;

    /// <summary>Takes an egg if it is ready.</summary>
    /// <param name="_time">Its place, from 1.</param>
    public void EggActivityHadAction(int _time)
    {
        var egg = DL0ActivityInfoData.ElementAtOrDefault(_time - 1);
        if (egg.Value != Ready) return;
        DL0ActivityInfoData[egg.Key] = Taken;
        EggTime = World.Current.Date();
    }

    // Days online. Where a day has no entry it counts for nothing.

    public int FirstActivityState(int x_num) => FirstActivityStateDic.GetValueOrDefault(x_num);

    /// <summary>The first day whose reward can be taken, or -1.</summary>
    public int FirstActivityCanGet() => Days.FirstOrDefault(day => FirstActivityStateDic[day] == Ready, -1);

    public void FirstActivityHadGet(int x_num)
    {
        if (FirstActivityStateDic.ContainsKey(x_num)) FirstActivityStateDic[x_num] = Taken;
    }

    public void FirstActivityClean()
    {
        foreach (var day in FirstActivityStateDic.Keys) FirstActivityStateDic[day] = Closed;
    }

    /// <summary>Opens the next day, unless an earlier one still waits to be taken.</summary>
    public void FirstActivityAction()
    {
        var next = Days.FirstOrDefault(day => FirstActivityStateDic[day] != Taken, -1);
        if (next >= 0) FirstActivityStateDic[next] = Ready;
    }

    IEnumerable<int> Days => Enumerable.Range(0, FirstActivityStateDic.Count).Where(FirstActivityStateDic.ContainsKey);

    // 0 nothing, 1 done, 2 reward taken
    public int SecondActivityStata() => LandSecondActivtyStata;
    public void SecondActivityAction() => LandSecondActivtyStata = Ready;
    public void SecondActivityHadGet() => LandSecondActivtyStata = Taken;
    public int ThirdActivityStata() => LandThirdActivtyStata;
    public void ThirdActivityAction() => LandThirdActivtyStata = Ready;
    public void ThirdActivityHadGet() => LandThirdActivtyStata = Taken;
}
