namespace FiveLanes.Game;

public static partial class EnumDataDef
{
    public enum MSAnimState { None, Normal, TurnLeft, TurnRight, Idle, Drive, Crash, SprintStart, JumpStart, Die }
}

/// <summary>Names of the states of the figure at the wheel.</summary>
public static class MSAnimationDef
{
    public const string MSTurnLeft = "TurnLeft", MSTurnRight = "TurnRight", MSIdle = "Idle", MSDrive = "Drive", MSCrash = "Crash",
        MSSprintStart = "SprintStart", MSSprintIn = "SprintIn", MSSprintOver = "SprintOver", MSJumpStart = "JumpStart",
        MSJumpOver = "JumpOver", MSDie = "Die";
}

/// <summary>The clips that they play.</summary>
public static class MSAnimatorNameDefine
{
    public const string TurnLeft = "Turn Left start", TurnRight = "Turn Right start", Idle = "Idle", Drive = "Drive", Crash = "Crash",
        SprintStart = "SprintStart", SprintIn = "SprintIn", SprintOver = "SprintOver", JumpStart = "JumpStart", JumpOver = "JumpOver",
        Die = "Die2";
}

/// <summary>What sets them off in its animator.</summary>
public static class MSAnimationTrigger
{
    public const string TurnLeftTrigger = "TurnLeftTrigger", TurnRightTrigger = "TurnRightTrigger", CrashTrigger = "CrashTrigger",
        IdleTrigger = "IdleTrigger", SprintStartTrigger = "SprintStartTrigger", SprintOverTrigger = "SprintOverTrigger",
        SprintInTrigger = "SprintInTrigger", JumpStartTrigger = "JumpStartTrigger", JumpOverTrigger = "JumpOverTrigger",
        DriveTrigger = "DriveTrigger", DieTrigger = "Die2Trigger";
}
