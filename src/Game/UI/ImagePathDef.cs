namespace FiveLanes.Game;

/// <summary>Where the pictures of each page lie; {0} is the picture's name.</summary>
public static class ImagePathDef
{
    public const string
        mParentPath = "Image/CM/",
        LOADINGPATH = "Image/CM/LoadingPanel/{0}",
        STARTPANELPATH = "Image/CM/CMStartPanel/{0}",
        COMMONPATH = "Image/CM/CMCommon/{0}",
        GETPAENLPATH = "Image/CM/CMGetPanel/{0}",
        GAMEPANELPATH = "Image/CM/CMGamePanel/{0}",
        GIFTPANELPATH = "Image/CM/CMGiftPanel/{0}",
        MAINPANELPATH = "Image/CM/CMMainPanel/{0}",
        SHOPPANELPATH = "Image/CM/CMShopPanel/{0}",
        SIGNPANELPATH = "Image/CM/CMSignPanel/{0}",
        LEVELPANELPATH = "Image/CM/CMLevelPanel/{0}",
        VICTORYPANELPATH = "Image/CM/CMVictoryPanel/{0}",
        RANKPAENLPATH = "Image/CM/CMRankPanel/{0}",
        FREETOYPANELPATH = "Image/CM/CMFreeToyPanel/{0}",
        GAMEBUYPANELPATH = "Image/CM/CMGameBuyPanel/{0}",
        CARPANELPATH = "Image/CM/CMCarPanel/{0}",
        VSPANELPATH = "Image/CM/CMVSPanel/{0}",
        TASKPANELPATH = "Image/CM/CMTaskPanel/{0}",

        // The runner game's.
        DLCOMMONPATH = "Image/DLCommon/{0}",
        DLSHOPPANELPATH = "Image/DLShopPanel/{0}",
        DLACTIVITYPANELPATH = "Image/DLActiviyPanel/{0}",
        DLDAILYPANELPATH = "Image/DLDailyPanel/{0}";
}
