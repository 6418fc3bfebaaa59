namespace FiveLanes.Game;

/// <summary>Layers that tell what a thing of the runner game has met.</summary>
public static class LayerDefine
{
    public const int LAYER_CHARACTER_INDEX = 12, LAYER_GROUND_INDEX = Mover.Ground, LAYER_WALL_INDEX = 17, LAYER_OBSTACLE_INDEX = 18,
        LAYER_ACC_FIELD_INDEX = 20, LAYER_TRAMPOLINE_INDEX = 21, LAYER_AIR_PLATFORM_INDEX = 22;
}
