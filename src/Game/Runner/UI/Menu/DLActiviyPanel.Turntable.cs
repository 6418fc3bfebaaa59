namespace FiveLanes.Game;

// The turntable: one free turn a day, the others cost diamonds. The server has the weights of the prizes and is told who wins what.
public sealed partial class DLActiviyPanel
{
    const string Wheel = "Tab/ImgList/Act01/RoundPlate/";

    /// <summary>The slot that comes when no slot has a weight.</summary>
    const int Consolation = 10;

    const int Turns = 10;
    const float TurnTime = 3, PrizeAfter = 0.8f; // seconds

    /// <summary>Gift pack that is offered when there are too few diamonds.</summary>
    const int DiamondGift = 205;

    const int Free = 1, Used = 2; // states of the day's free turn

    UITweenRotation? Act01_PointerRotation;
    UIImage? Act01_PointerInfo;
    UIText? Act01_Consume;
    int Dl1Activity_index;

    void CreateTurntable()
    {
        GetButton(Wheel + "PointerInfo", AskForTurn);
        Act01_PointerInfo = GetElement<UIImage>(Wheel + "PointerInfo/Info");
        Act01_Consume = GetElement<UIText>(Wheel + "PointerInfo/Num");
        Act01_Consume?.SetText(DLGameGlobalData.Instance.dl1ActivityDiamond);
        Act01_PointerRotation = Object.Find(Wheel + "Pointer")?.Get<UITweenRotation>();
        Act01_PointerRotation?.AddOnFinished(_ => TellPrize());
        foreach (var (slot, row) in DL1ActivityData.dataMap)
            GetElement<UIImageBoxDot>($"{Wheel}ElementP{slot - 1}")?.InitInfo(row.propNum, row.propId, row.propServerId);
    }

    void ShowTurntable()
    {
        var now = World.Current.Date();
        if (now.Date != Player.DL1ActivityTime.Date)
        {
            (Player.DL1ActivityTime, Player.DL1ActivityFreeState) = (now, Free);
            Player.SaveConfigData();
        }
        ShowPrice();
        Act01_PointerRotation?.ResetToBeginning(true);
    }

    void ShowPrice()
    {
        var isFree = Player.DL1ActivityFreeState == Free;
        Act01_PointerInfo?.SetSprit(ImagePathDef.DLACTIVITYPANELPATH, isFree ? "DL1Free" : "DL1NoFree");
        Act01_Consume?.SetActive(!isFree);
    }

    void AskForTurn()
    {
        if (isInAction) return;
        isInAction = true;
        Server.ZhuanPanProbabilityPowerState(answered =>
        {
            if (!pIsShow) return;
            if (!answered || Server.i_UserEnabled != -1) RunnerPages.Say("请稍后再试!");
            else
            {
                Draw();
                if (PayTurn())
                {
                    Act01_PointerRotation?.TurnToSlot(Dl1Activity_index, DL1ActivityData.dataMap.Count, Turns, TurnTime);
                    return;
                }
                RunnerPurse.OfferGift(DiamondGift, RunnerProp.Diamond);
            }
            isInAction = false;
        });
    }

    DL1ActivityData Prize => DL1ActivityData.dataMap[Dl1Activity_index + 1];

    void Draw()
    {
        var drawn = RandomHelper.GetWeighted([.. DL1ActivityData.dataMap.Values.Select(slot => Server.l_Probability.ElementAtOrDefault(slot.propServerId - 1))]);
        Dl1Activity_index = drawn < 0 ? Consolation : drawn;
    }

    /// <summary>
    /// The prize is the player's at once; the pointer only shows which one it is. A real thing has to be claimed afterwards.
    /// </summary>
    bool PayTurn()
    {
        var prize = DLContactPanel.IsReal(Prize.getItem) ? [] : Prize.getItem;
        if (Player.DL1ActivityFreeState != Free) return RunnerPurse.Pay(RunnerProp.Diamond, DLGameGlobalData.Instance.dl1ActivityDiamond, prize);
        RunnerPurse.Give(prize, () => Player.DL1ActivityFreeState = Used);
        return true;
    }

    /// <summary>Reports the prize to the server. It counts even when the server can't be reached, because the turn is paid.</summary>
    void TellPrize()
    {
        ShowPrice();
        Server.ZhuanPanAwardID(Prize.propServerId, _ => StartRoutine(ShowPrize()));
    }

    IEnumerator<Wait> ShowPrize()
    {
        yield return Wait.Seconds(PrizeAfter);
        isInAction = false;
        if (DLContactPanel.IsReal(Prize.getItem)) DLContactPanel.Award(Prize.getItem, DLContactPanel.Turntable, _ => { });
        else ShowDLGetPropPanel.Init(Prize.getItem);
    }
}
