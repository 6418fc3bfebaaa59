namespace FiveLanes.Game;

/// <summary>All sounds that the code plays. What drivers say stands in their tables.</summary>
public static partial class AudioNameDef
{
    // Music
    public const string
        Background = "Background", Background1 = "Background1", Background2 = "Background2", Background3 = "Background3", Background4 = "Background4",
        Background5 = "Background5", GameOpenning = "GameOpenning";

    // Menu and shop
    public const string
        Com_PopUp = "Com_PopUp", Mode = "Mode", Car_Update = "Car_Update", Task = "Task", Get = "Get",
        VO_5101_Sell = "VO_5101_Sell", VO_5102_Sell2 = "VO_5101_Sell2";

    // Races
    public const string
        ReadyGo = "ReadyGo", Countdown = "Countdown", Drive = "Drive", Game_SpeedUp = "Game_SpeedUp", Game_SpeedDown = "Game_SpeedDown",
        Game_EnergyFull = "Game_EnergyFull", Game_EnergyUse = "Game_EnergyUse", Game_Fruit = "Game_Fruit", Game_Coin = "Game_Coin",
        Game_Lightning = "Game_Lightning", Game_GetProp = "Game_GetProp", Game_Crash = "Game_Crash", Game_Transform = "Game_Transform",
        Game_Fly = "Game_Fly", Game_Land = "Game_Land", Game_Corner = "Game_Corner", Game_Time = "Game_Time", Game_TimeOut = "Game_TimeOut",
        Game_MoreTime = "Game_MoreTime", Game_Finish = "Game_Finish", Reborn = "Reborn", VS_1 = "VS_1", VS_2 = "VS_2", trumpet = "trumpet";

    // The result of a race
    public const string
        Vic = "Vic", Vic_Title = "Vic_Title", Vic_1 = "Vic_1", Vic_2 = "Vic_2", Vic_3 = "Vic_3", Vic_Roll = "Vic_Roll", Vic_Rank = "Vic_Rank";

    // Cars of both games
    public const string
        Leap = "Leap", Shield = "Shield", Magnet = "Magnet", Sprint = "Sprint", Slip = "Slip", Drift = "Drift", DownThrust = "DownThrust",
        Flydown = "Flydown", AircraftFlight = "AircraftFlight", Collision = "Collision", CollisionCar = "CollisionCar",
        ThrillingPass = "ThrillingPass", Boom = "Boom";

    // The runner's driver
    public const string
        jump = "jump", luodi = "luodi", xiahua = "xiahua", qiedao = "qiedao", tanchuang = "tanchuang", hurt = "hurt", alive = "alive",
        fuhuo = "fuhuo", siwan = "siwan", shengli = "shengli", UI_win = "UI_win", jiesuan = "jiesuan", Continued = "Continued",
        Continued2 = "Continued2", Continued3 = "Continued3";

    // Things and monsters on the runner's road
    public const string
        Coin = "Coin", Prop = "Prop", PropUP = "PropUP", Stone = "Stone", changjinglibao = "changjinglibao", lvguai = "lvguai", hongguai = "hongguai",
        huangguai = "huangguai", RabbitStart = "RabbitStart";

    // Pages of the runner game
    public const string
        Lose = "Lose", UI_lose = "UI_lose", shibai = "shibai", huojiang = "huojiang", GetReward = "GetReward", chongci = "chongci", haolihai = "haolihai",
        huodexingxing = "huodexingxing", Guajiang = "Guajiang", Shupiao = "Shupiao", Button = "Button1";

    /// <summary>Sounds without a file of their own, and the sounds that play instead.</summary>
    static readonly Dictionary<string, string> Files = new()
    {
        [jump] = Leap, [tanchuang] = Leap, [luodi] = Game_Land, [hurt] = Game_Crash,
        [alive] = Reborn, [fuhuo] = Reborn, [siwan] = Lose, [UI_win] = Vic,
        [jiesuan] = Background, [Background1] = Background,
        [Continued] = Shield, [Continued2] = Magnet, [Continued3] = Game_Fly,
        [UI_lose] = Game_SpeedDown, [shibai] = Lose, [huojiang] = Get, [GetReward] = Get, [huodexingxing] = Vic_3,
        [Button] = Audio_UIBTN_NameDef.Button2, [Shupiao] = Vic_Roll, [haolihai] = "VO_1101_3", [chongci] = Game_EnergyUse,
    };

    public static string FileOf(string audioId) => Files.GetValueOrDefault(audioId) ?? SpareFiles.GetValueOrDefault(audioId, audioId);
}

/// <summary>Sounds of buttons.</summary>
public static class Audio_UIBTN_NameDef
{
    public const string? None = null;
    public const string Button = "Com_ClickSelect", Button2 = "button2";
}
