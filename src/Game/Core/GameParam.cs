namespace FiveLanes.Game;

/// <summary>Names and sizes that several rooms share.</summary>
public static class GameParam
{
    public const string ITEM_POOL = "ItemPool", ROAD_POOL = "RoadPool", SCENERY_POOL = "SceneryPool", EFFECT_POOL = "EffectPool",
        CharaterPool = "CharaterPool", HEROPool = "HeroPool";

    public const int DEFAULT_SCREEN_WIDTH = 1280, DEFAULT_SCREEN_HEIGHT = 720;
    public const float DEFAULT_SCREEN_WIDTH_F = DEFAULT_SCREEN_WIDTH, DEFAULT_SCREEN_HEIGHT_F = DEFAULT_SCREEN_HEIGHT;
    public const float DEFAULT_ASPECT_RATIO = 16 / 9f;
    public const float CAMERA_DISTANCE = 15.4f;
    public const int GIFT_PINK_DOG = 50001, GIFT_MONKEY = 50003;

    public static string DEFAULT_SAVE_PATH => World.Current.SaveFolder;
}
