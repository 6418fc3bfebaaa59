namespace FiveLanes.Game;

/// <summary>The runner game's stamina, which grows back with time by the device's clock, also while the game is closed.</summary>
public sealed class EnergyManager : SystemBase
{
    /// <summary>The goods that sell stamina.</summary>
    const int EnergyShopID = 63;

    public static EnergyManager Instance => World.Current.Single<EnergyManager>();

    static DLGameGlobalData Tuning => DLGameGlobalData.Instance;
    static PlayerData Player => DataCenter.Instance.PlayerData;

    static int Energy => Player.GetPropNum(RunnerProp.Energy);
    static bool IsFull => Energy >= Tuning.energyMaxRecoverTime;

    /// <summary>Time since the last point.</summary>
    static TimeSpan Passed => World.Current.Date() - Player.EngeryTime;

    protected override void OnSystemUpdate(float deltaTime)
    {
        if (!IsFull && EngeryCount() is > 0 and var earned) EngeryAdd(earned);
    }

    /// <summary>Stamina of a new player.</summary>
    public int EneryInit() => Tuning.energyStartValue;

    /// <summary>Points earned since the last one was added; the first one after 0 takes longer.</summary>
    public int EngeryCount()
    {
        int each = Tuning.energyEachRecoverTime, first = Tuning.energyZeroRecoverTime;
        if (each <= 0) return 0;
        var minutes = (int)Passed.TotalMinutes;
        if (Energy > 0) return minutes / each;
        return minutes >= first ? 1 + (minutes - first) / each : 0;
    }

    /// <summary>Adds points up to the cap; the wait for the next one starts again.</summary>
    public void EngeryAdd(int count)
    {
        var player = Player;
        player.DLPropDataInfo[RunnerProp.Energy] = Math.Min(Energy + count, Tuning.energyMaxRecoverTime);
        player.EngeryTime = World.Current.Date();
        DataCenter.Instance.PlayerData = player;
    }

    /// <summary>Whether the player can pay for a stage.</summary>
    public bool EneryEnough() => Energy >= Tuning.energyPassConsume;

    /// <summary>Time until the next point, "02:05"; empty when there is nothing to wait for.</summary>
    public string EngeryShowTime()
    {
        if (IsFull) return "";
        var minutes = Energy > 0 ? Tuning.energyEachRecoverTime : Tuning.energyZeroRecoverTime;
        return filer_time(Math.Max(0, minutes * 60 - (int)Passed.TotalSeconds));
    }

    /// <summary>Seconds as "02:05".</summary>
    public static string filer_time(int t) => $"{t / 60:00}:{t % 60:00}";

    /// <summary>Pays for a run and starts it, also from within another run.</summary>
    public void Begin<T>() where T : GameState, new()
    {
        Pay();
        TaskManager.Instance.TaskDataClean();
        GameStateManager.Instance.ChangeGS<T>();
    }

    public void EneryPauseAction() => Begin<GSGame>();

    /// <summary>Pays for a stage and starts it.</summary>
    public void EneryPassInfoAction()
    {
        Pay();
        GameStateManager.Instance.ChangeGS<GSGame>();
    }

    static void Pay() => Player.MinusProp(RunnerProp.Energy, Tuning.energyPassConsume);

    /// <summary>Offers stamina when there is too little for a stage.</summary>
    public void EnergyPackageControl() => RunnerPurse.OfferGift(GiftPack.RaceChosen, RunnerProp.Energy, ",需要补充体力!");

    public void EnergyPackageShow() =>
        GameStateManager.Instance.pCurrentGS?.CreateAndGetUIPage<RolePackagePanel>(new PackagePaymentInfo { ShopID = EnergyShopID })?.Show();
}
