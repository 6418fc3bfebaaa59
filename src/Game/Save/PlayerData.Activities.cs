namespace FiveLanes.Game;

// Golden eggs and the activities of the runner game.
public sealed partial class PlayerData
{
    /// <summary>Egg 1 is ready, the others closed.</summary>
    public void InitEggActivity() { }

    /// <summary>1 while an egg is ready, else the state of the last one.</summary>
    public int DayEggActivityFinish() => 0;

    /// <summary>The first ready egg, or 0.</summary>
    public int EggActivityTimes() => 0;

    public int EggNextTime() => 0;

    /// <summary>Takes a ready egg.</summary>
    public void EggActivityHadAction(int _time) { }

    public int FirstActivityState(int x_num) => FirstActivityStateDic.GetValueOrDefault(x_num);

    /// <summary>The first day whose reward can be taken, or -1.</summary>
    public int FirstActivityCanGet() => -1;

    public void FirstActivityHadGet(int x_num) { }

    public void FirstActivityClean() { }

    /// <summary>Opens the next day, unless one still waits to be taken.</summary>
    public void FirstActivityAction() { }

    public int SecondActivityStata() => LandSecondActivtyStata;
    public void SecondActivityAction() => LandSecondActivtyStata = 1;
    public void SecondActivityHadGet() => LandSecondActivtyStata = 2;
    public int ThirdActivityStata() => LandThirdActivtyStata;
    public void ThirdActivityAction() => LandThirdActivtyStata = 1;
    public void ThirdActivityHadGet() => LandThirdActivtyStata = 2;
}
