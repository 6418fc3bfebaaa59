namespace FiveLanes.Game;

/// <summary>The runner game's stamina, which grows back with time by the device's clock, also while the game is closed.</summary>
public sealed class EnergyManager : SystemBase
{
    public const int EnergyID = RunnerProp.Energy;

    /// <summary>The goods that sell stamina.</summary>
    const int EnergyShopID = 63;

    public static EnergyManager Instance => World.Current.Single<EnergyManager>();

    static DLGameGlobalData Tuning => DLGameGlobalData.Instance;
    static PlayerData Player => DataCenter.Instance.PlayerData;

    static int Energy => Player.GetPropNum(EnergyID);
    static bool IsFull => Energy >= Tuning.energyMaxRecoverTime;

    /// <summary>Seconds since the last point.</summary>
    public int EnergyTime => (int)(World.Current.Date() - Player.EngeryTime).TotalSeconds;

    /// <summary>Seconds from the last point to the next; the first one after 0 takes longer.</summary>
    public int EnergyRecoverTime => 60 * (Energy > 0 ? Tuning.energyEachRecoverTime : Tuning.energyZeroRecoverTime);

    protected override void OnSystemUpdate(float deltaTime)
    {
        if (!IsFull && EngeryCount() is > 0 and var earned) EngeryAdd(earned);
    }

    /// <summary>Stamina of a new player.</summary>
    public int EneryInit() => Tuning.energyStartValue;

    /// <summary>Points earned since the last one was added.</summary>
    public int EngeryCount()
    {
        var each = 60 * Tuning.energyEachRecoverTime;
        var waited = EnergyTime - EnergyRecoverTime;
        return each <= 0 || waited < 0 ? 0 : 1 + waited / each;
    }

    /// <summary>Adds points up to the cap; the wait for the next one starts again.</summary>
    public void EngeryAdd(int count)
    {
        var player = Player;
        player.DLPropDataInfo[EnergyID] = Math.Min(Energy + count, Tuning.energyMaxRecoverTime);
        player.EngeryTime = World.Current.Date();
        DataCenter.Instance.PlayerData = player;
    }

    /// <summary>Whether the player can pay for a stage.</summary>
    public bool EneryEnough() => Energy >= Tuning.energyPassConsume;

    /// <summary>Time until the next point, "02:05"; empty when there is nothing to wait for.</summary>
    public string EngeryShowTime() => IsFull ? "" : filer_time(Math.Max(0, EnergyRecoverTime - EnergyTime));

    /// <summary>Seconds as "02:05".</summary>
    public static string filer_time(int t) => $"{t / 60:00}:{t % 60:00}";

    /// <summary>Pays for the chosen stage and starts it.</summary>
    public void EneryPassInfoAction()
    {
        Player.MinusProp(EnergyID, Tuning.energyPassConsume);
        TaskManager.Instance.TaskDataClean();
        GameStateManager.Instance.ChangeGS<GSGame>();
    }

    /// <summary>The same from within a run, which begins again.</summary>
    public void EneryPauseAction() => EneryPassInfoAction();

    /// <summary>Offers stamina when there is too little for a stage: a present, once a day.</summary>
    public void EnergyPackageControl() => RunnerPurse.OfferGift(GiftPack.RaceChosen, EnergyID, ",需要补充体力!");

    /// <summary>Opens the present without asking first.</summary>
    public void EnergyPackage() => RunnerPurse.OpenGift(GiftPack.RaceChosen);

    public void EnergyPackageShow() =>
        UIBoxBase.Open<RolePackagePanel>(new PackagePaymentInfo { ShopID = EnergyShopID });
}
