namespace FiveLanes.Game;

/// <summary>Texts that several pages show.</summary>
public static class UILanguage
{
    public const string QuitInfo = "你真的要离开吗？", ExchangeError = "验证码有误!",
        RoleUnlock = "所选角色未解锁", AwakeInfo = "敬请期待", Activity = "暂无最新活动，敬请期待",
        EndlessInfo = "通关闯关模式第{0}关后解锁", // with the level's number
        StupidInfo = "温馨提示:当前数据已经配错,请更正";

    /// <summary>Too little of something.</summary>
    public const string Proplacking = "道具不足", Engerylacking = "亲,体力不足,无法闯关,快快补充体力吧!", Diamondlacking = "钻石不足", LackTotem = "神秘图腾不足!";

    /// <summary>Rewards.</summary>
    public const string CongratulationInfo = "恭喜获得", HadGetInfo = "已领取过了！", DailyHadInfo = "今天已经签到了";
}
