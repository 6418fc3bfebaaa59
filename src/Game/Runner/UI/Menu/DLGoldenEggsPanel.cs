namespace FiveLanes.Game;

/// <summary>Golden eggs to smash, one after the other: the first of a day at once, each other one after a while.</summary>
public sealed class DLGoldenEggsPanel : UIBoxBase
{
    /// <summary>The server has the weights of this egg's prizes and hears which one it was; without a server it is an egg like the others.</summary>
    const int ServerEgg = 5;

    /// <summary>Status pictures: wait, smash, all done.</summary>
    static readonly string[] Status = ["EggNextTime", "EggFreeTime", "EggAllFinish"];

    UIImage? BGTip;
    UIText? NextTime;
    bool isInAction;

    static PlayerData Player => DataCenter.Instance.PlayerData;
    static ActivityOnlineCtl Server => ActivityOnlineCtl.Instance;

    public override void OnCreate()
    {
        base.OnCreate();
        GetButton("Close", () => { if (!isInAction) Hide(); });
        GetButton("Sure", Smash);
        BGTip = GetElement<UIImage>("Bg/BgTime/BGTip");
        NextTime = GetElement<UIText>("Bg/BgTime/NextTime");
    }

    public override void OnShow()
    {
        base.OnShow();
        isInAction = false;
        var now = World.Current.Date();
        if (now.Date != Player.DL0ActivityTime.Date)
        {
            (Player.Egg_updateNextTime, Player.DL0ActivityTime) = (1, now);
            Player.InitEggActivity();
            Player.SaveConfigData();
        }
        ShowStatus();
    }

    void ShowStatus() => BGTip?.SetSprit(ImagePathDef.DLACTIVITYPANELPATH, Status[Player.DayEggActivityFinish()]);

    protected override void LateUpdate() =>
        NextTime?.SetText(EggsCountdownTime.Instance.EggsShowTime(Player.Egg_updateNextTime, _ => ShowStatus()));

    void Smash()
    {
        if (isInAction) return;
        var egg = Player.EggActivityTimes();
        if (egg == 0) UIManager.Instance.ShowTip("请等待下次的惊喜吧!");
        else if (egg != ServerEgg || !ActivityOnlineCtl.CheckInternetConnect()) Award(egg, Draw(egg, DL0ActivityData.dataMap[egg].percentage));
        else
        {
            isInAction = true;
            Server.EggProbabilityPowerState(answered =>
            {
                if (answered && Server.i_UserEnabled == -1)
                {
                    var prize = Draw(egg, Server.l_Probability);
                    Server.EggAwardID(prize, _ => Award(egg, prize));
                    return;
                }
                isInAction = false;
                RunnerPages.Say("请稍后再试!");
            });
        }
    }

    /// <summary>A prize of the egg, from 1; without weights it is the last one.</summary>
    static int Draw(int egg, List<int> weights)
    {
        var prizes = DL0ActivityData.dataMap[egg].perGetItem.Count;
        var drawn = RandomHelper.GetWeighted([.. weights.Take(prizes)]);
        return drawn < 0 ? prizes : drawn + 1;
    }

    /// <summary>An egg whose prize isn't claimed can be smashed again.</summary>
    void Award(int egg, int prize)
    {
        isInAction = false;
        var (item, count) = UIManager.Instance.Dict_KeyValue(DL0ActivityData.dataMap[egg].perGetItem, prize);
        DLContactPanel.Award(new() { [item] = count }, DLContactPanel.Eggs, things =>
        {
            RunnerPurse.Give(new(things) { [RunnerProp.Egg] = things.GetValueOrDefault(RunnerProp.Egg) + 1 }, () =>
            {
                Player.EggActivityHadAction(egg);
                Player.Egg_updateNextTime = Player.EggNextTime() + 1;
            });
            ShowStatus();
        });
    }
}
