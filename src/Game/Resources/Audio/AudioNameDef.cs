namespace FiveLanes.Game;

/// <summary>The runner game has names of its own for sounds that the races have too.</summary>
public static class AudioNameDef
{
    static readonly Dictionary<string, string> Files = new()
    {
        ["jump"] = "Leap", ["tanchuang"] = "Leap", ["luodi"] = "Game_Land", ["hurt"] = "Game_Crash",
        ["alive"] = "Reborn", ["fuhuo"] = "Reborn", ["siwan"] = "Lose", ["UI_win"] = "Vic", ["shengli"] = "Game_Finish",
        ["jiesuan"] = "Background", ["Background1"] = "Background",
        ["Continued"] = "Shield", ["Continued2"] = "Magnet", ["Continued3"] = "Game_Fly",
        ["UI_lose"] = "Game_SpeedDown", ["shibai"] = "Lose", ["huojiang"] = "Get", ["huodexingxing"] = "Vic_3",
        ["Shupiao"] = "Vic_Roll", ["haolihai"] = "VO_1101_3", ["chongci"] = "Game_EnergyUse",
    };

    public static string FileOf(string audioId) => Files.GetValueOrDefault(audioId, audioId);
}
