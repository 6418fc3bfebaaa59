namespace FiveLanes.Game;

// Names that nothing plays yet. Where no file has the name, another sound stands in.
public static partial class AudioNameDef
{
    public const string
        Button2 = "Button2", Shop = "Shop", Sell = "Sell", Sell2 = "Sell2", Gift1 = "Gift1", Gift2 = "Gift2", Next = "Next",
        OnlineTip = "OnlineTip", Scan = "Scan", libaotanchu = "libaotanchu";

    // A run
    public const string
        gameOpenning = "gameOpenning", StartShow = "StartShow", StartSpeak = "StartSpeak", StartGame = "StartGame", kaishi = "kaishi", start = "start",
        show = "show", chuchang = "chuchang", chuchang2 = "chuchang2", ingame = "ingame", attack = "attack", death = "death", Alive = "Alive",
        AddGas = "AddGas", Oil = "Oil", Cutroad = "Cutroad", item_bouns = "item_bouns", Prop2 = "Prop2", Star = "Star", CountScore = "CountScore", Win = "Win";

    // Scratch tickets and turntables
    public const string
        Kaishi = "Kaishi", Beijing = "Beijing", Beijing2 = "Beijing2", Beijing3 = "Beijing3", Fengmi = "Fengmi", Zhuangdong = "Zhuangdong",
        Lianxian = "Lianxian", Xianshi = "Xianshi", Zhongjiang = "Zhongjiang", Noting = "Noting", Zailaiyici = "Zailaiyici";

    static readonly Dictionary<string, string> SpareFiles = new()
    {
        [Shop] = Mode, [Sell] = VO_5101_Sell, [Sell2] = VO_5102_Sell2, [Gift1] = Get, [Gift2] = Get, [Next] = Mode,
        [OnlineTip] = Com_PopUp, [Scan] = Mode, [libaotanchu] = Com_PopUp,

        [StartShow] = GameOpenning, [StartSpeak] = "VO_1101_1", [StartGame] = ReadyGo, [kaishi] = ReadyGo, [start] = ReadyGo,
        [show] = "VO_1101_1", [chuchang] = RabbitStart, [chuchang2] = RabbitStart, [ingame] = "VO_1101_2", [attack] = Boom, [death] = Lose, [Alive] = Reborn,
        [AddGas] = Game_EnergyFull, [Oil] = Slip, [Cutroad] = Slip, [item_bouns] = PropUP, [Prop2] = Prop, [Star] = Vic_3, [CountScore] = Vic_Roll, [Win] = Vic,

        [Kaishi] = ReadyGo, [Beijing] = Background, [Beijing2] = Background2, [Beijing3] = Background3, [Fengmi] = PropUP, [Zhuangdong] = Vic_Roll,
        [Lianxian] = Vic_Roll, [Xianshi] = Com_PopUp, [Zhongjiang] = Vic, [Noting] = Lose, [Zailaiyici] = Mode,
    };
}
