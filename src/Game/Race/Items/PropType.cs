namespace FiveLanes.Game;

/// <summary>
/// What a thing on the road is. Templates know the names, the numbers have gaps.
/// <para>The text <see cref="BaseBase.BaseData"/>, which a level gives each thing, means:</para>
/// <list type="table">
/// <item><term>vehicles and rollers (AniCar, AniCarIntelligent, AniScroll)</term><description>speed in metres a second; 0 stands</description></item>
/// <item><term>scripted vehicles (AniScriptBase)</term><description>row of <see cref="VarSpeedData"/></description></item>
/// <item><term>obstacles with a "ColliderCar"</term><description>not 0: it can be hit there, too</description></item>
/// <item><term><see cref="CarVirtualWaypoint"/>, <see cref="AIVirtualWaypoint"/></term><description>key of a group of way points</description></item>
/// <item><term><see cref="SetSky"/></term><description>sky: 0 desert, 1 forest, 2 ice, 3 rain</description></item>
/// <item><term><see cref="CameraSandstorm"/></term><description>weather: 0 sand, 1 snow, 2 rain</description></item>
/// <item><term><see cref="EnergyTip"/></term><description>metres to the next station</description></item>
/// <item><term><see cref="TaskPoint"/></term><description>key of a task</description></item>
/// </list>
/// All others ignore it.
/// </summary>
public enum PropType
{
    None = 0,
    Coin = 1,
    MagentInvisible = 2,
    Coin_X2 = 3,
    Invincible = 4,
    AiSimpleness = 15,
    FinishLevel = 116,
    TaskPoint = 133,
    GiftPoint = 134,
    MagentProp = 231,
    ShieldProp = 235,
    Watermelon = 237,
    Strawberry = 238,
    Banana = 239,
    SetSky = 242,
    AccProp = 243,
    SlowDownProp = 244,
    SlideLane = 245,
    CameraDirt = 246,
    Obstacle = 259,
    EnergyProp = 260,
    CarVirtualWaypoint = 261,
    CarIntelligent = 262,
    EnergyStation = 263,
    RestoreVehicle = 264,
    FlightVehicle = 265,
    AIVirtualWaypoint = 266,
    EnForceCoinProp = 267,
    LightningProp = 268,
    AddTimeProp = 269,
    MixPowerBelt = 270,
    ControlAircraft = 271,
    FollowAircraft = 272,
    RoleSurprised = 273,
    CameraSandstorm = 274,
    Right = 1000,
    Left = 1001,
    EnergyTip = 2000,
}
