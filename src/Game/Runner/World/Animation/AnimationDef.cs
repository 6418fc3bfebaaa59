namespace FiveLanes.Game;

/// <summary>Names of a role's states.</summary>
public static class AnimationDef
{
    public const string AttackFSM = "AttackFSM", BehitFSM = "BehitFSM", DashFSM = "DashFSM", FlyFSM = "FlyFSM", FlyLeftFSM = "FlyLeftFSM",
        FlyRightFSM = "FlyRightFSM", Jump1FSM = "Jump1FSM", LoseFSM = "LoseFSM", RebornFSM = "RebornFSM", RunFSM = "RunFSM", WinFSM = "WinFSM",
        DownFSM = "DownFSM", TurnLeftFSM = "TurnLeftFSM", TurnRightFSM = "TurnRightFSM", ShowFSM = "ShowFSM", HeadBackFSM = "HeadBackFSM",
        HeadBack2FSM = "HeadBack2FSM", Bed1 = "Bed1", Bed2 = "Bed2";
}
