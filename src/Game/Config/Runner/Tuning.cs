namespace FiveLanes.Game;

/// <summary>A tuning value of the older set: type names a field of <see cref="GameGlobalData"/>.</summary>
public sealed class GlobalData : ConfigDataT<GlobalData>
{
    public const string fileName = "Data/XML/GlobalData";

    public int id;
    public string type = "", value = "";
}

/// <summary>A tuning value of the runner game: type names a field of <see cref="DLGameGlobalData"/>.</summary>
public sealed class DLGlobalData : ConfigDataT<DLGlobalData>
{
    public const string fileName = "Data/XML/DLXML/DLGlobalData";

    public int id;
    public string type = "", value = "";
}

/// <summary>Filled once at start by <see cref="GameCommand.GetGameGlobalData"/>.</summary>
public sealed class GameGlobalData : SingletonNoMono<GameGlobalData>
{
    public float multipleGiftVanishTime; // seconds

    // Read by nothing yet; the runner's stages cost what DLGameGlobalData says.
    public int energyPassConsume;
    public float flySprintHeight, flySprintSpeed, flyHighestTime, flyWingRange;
    public int roleScreenEdge, flyPropVanishTime, roleInvincibleTime;
    public float magicwandPropScoperadius, transformPropScoperadius, magicwandPropSpeedTime, shieldPropCd, magnetPropCd;
    public Dictionary<int, int> magnetPropConsume = [];
    public float roleSelectChangeTimeUI, resurgenceUiCloseTime, resurgenceUiClose;
    public int energyRecoverTime, energyStartValue, energyRecoverValue, unEnergyRecoverValue;
    public int initialFreeResurgenceTime, endlessModelUnlock, openRebornUITm;
}

/// <summary>Tuning of the runner game, filled once at start by <see cref="GameCommand.GetDLGameGlobalData"/>.</summary>
public sealed class DLGameGlobalData : SingletonNoMono<DLGameGlobalData>
{
    // Stamina; times in minutes.
    public int energyStartValue, energyPassConsume;
    public int energyEachRecoverTime, energyZeroRecoverTime;
    public int energyMaxRecoverTime; // stamina up to which waiting adds points

    // Going on after a crash.
    public float rebornUISliderTime; // seconds
    public int reBornToFailure, freeRebornTime;
    public string rebornCostInfo = ""; // picture of its price, without "_s" for the publishing edition and "_d" for the others

    // The three helpers: the item that a use costs, how many of it, and the seconds until the next use.
    public int shieldconsumeid, shieldconsumecount, shieldPropCD;
    public int magentconsumeid, magentconsumecount, magentPropCD;
    public int sprintconsumeid, sprintconsumecount, sprintPropCd;

    // How numbers are shown.
    public string skillPropAddString = "";
    public int gameSkillStyle;
    public int hpRowMax; // hearts in a row
    public int getPropPanel_hideTime; // seconds; 0: stays
    public string maxRMBtoexchange = "";

    // Presents and activities.
    public int XLPackageID, KWLPackageID, useGameInsidePackage, dl1ActivityDiamond;
    public string eggDroptimes = ""; // a whole number

    // What a new player has in the edition in which everything is unlocked.
    public int BTowngold, BTowndiamond, BTownenergy, BTownmagnet, BTownshield, BTownsprint, BTownfreereborn;

    // Road and music.
    public int roadControlObcarPram, roadFrontGASStation, LevelStartHp;
    public float OBcarSpeedMul;
    public int autoBgMusic, autoBgMusicCount;

    // Read by nothing yet.
    public int magnetPropRadius, openRebornUITm, gameToUI;
    public int useFailurePackage, useSelectBeforePackage, showfreePackageGet, useMainPackage, useVictoryPackage;
    public int pushFirstRole, pushSecondRole, pushThirdRole, pushFourthRole, pushFifthRole, pushSixthRole;
    public List<int> picturePanel_package = [], passSelectPanel_package = [], exitPanel_package = [];
    public float taskGameStartTime, taskGameIntervalTime, ChangePanelTime;
    public int roadStartGASStation, roadCycleGASStation, LevelA, LevelB, GoldSettlement, MaxGrowLevel, MaxSegLevel;
}
