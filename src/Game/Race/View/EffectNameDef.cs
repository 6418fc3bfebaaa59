namespace FiveLanes.Game;

/// <summary>The effects of a race by their templates' names.</summary>
public static class EffectNameDef
{
    // On a racer
    public const string Jet = "EScene_CM_01_002", Small_Jet = "30002", Begin_Jet = "EScene_CM_01_002", SlowDown = "EScene_CM_01_003",
        Change_Body = "30004", PhyCollision = "10022", Collision = "10004", TrampolineGround = "EScene_CM_01_004", Shield = "EScene_CM_01_005",
        EatCoin = "10008", EatProp = "10002", GoldAward = "10025", EatEnergy = "EScene_CM_01_001", Magnet = "10005", CarCrash = "10009",
        Plane_Jet = "30003", Trampoline = "10011", Jeep_SwitchLine = "14101_10039";

    // On the road: fruit that was hit, a bomb
    public const string Bang = "EScene_CM_02_007", MelonJuice = "EScene_CM_02_001_1", BananaJuice = "EScene_CM_02_001_2", BerryJuice = "EScene_CM_02_001_3";

    // Before the camera
    public const string SpeedLine1 = "UI_10006", SpeedLine2 = "UI_10002", SpeedLineSmallJet = "EScamera_1", SpeedLineClickJet = "EScamera_2",
        SpeedLinePlane = "EScamera_3", SandStormEff = "EScamera_5", SnowEff = "EScamera_6", RainEff = "EScamera_7";

    /// <summary>Those that races show: read behind the loading page.</summary>
    public static readonly string[] EffAdvanceName =
    [
        Jet, Small_Jet, SlowDown, Change_Body, PhyCollision, Collision, TrampolineGround, Shield, EatCoin, EatEnergy, Trampoline,
        Jeep_SwitchLine, SpeedLine1, SpeedLine2, SpeedLineSmallJet, SpeedLineClickJet, MelonJuice, BananaJuice, BerryJuice,
        Bang, EatProp, GoldAward, Magnet, CarCrash, Plane_Jet, SpeedLinePlane, SandStormEff, SnowEff, RainEff,
    ];
}
