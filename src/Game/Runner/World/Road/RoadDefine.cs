namespace FiveLanes.Game;

/// <summary>Measures of the runner's road and its cars: units, seconds, degrees.</summary>
public static class RoadDefine
{
    /// <summary>Width of a lane, and the distance between the middles of two.</summary>
    public const float ROAD_SIDE_WIDTH = 5;
    /// <summary>Sections built before the start.</summary>
    public const int PRECREATE_ROAD_COUNT = 3;
    /// <summary>A section is removed when its end is this far behind the car.</summary>
    public const float ROAD_RECYCLE_DISTANCE = 15;
    /// <summary>How far ahead of the car things appear.</summary>
    public const float PRE_CREATE_ITEM_DISTANCE = 200;

    // Squared distances at which things fly to the car.
    public const float ITEM_COLLECTION_DISTANCE = 25;
    public const float DOWN_THRUST_COLLECTION_DISTANCE = 50;
    public const float MAGENT_COLLECTION_DISTANCE = 400;
    public const float GIFT_COLLECTION_DISTANCE = 100;

    // Lanes
    public const float ROAD_CHANGE_LINE_TIME = 0.1f;
    public const float CHANGE_LINE_MAX_SPEED = 18;

    // Boosts
    public const float CAR_MAGNET_TIME = 3;
    public const float ACC_FIELD_MAX_SPEED_ADDITION = 65;
    public const float ACC_FIELD_TOTAL_TIME = -1;
    public const float ACC_TOTAL_TIME = 0.8f;
    public const float ACC_REDUCTE_TOTAL_TIME = 1;
    public const float N2O_MAX_SPEED_ADDITION = 65;
    public const float DOWN_THRUST_SPEED_ADDITION = 90;
    public const float DOWN_THRUST_TOTAL_TIME = -1;
    public const float THRILLING_PASS_MIN_DISTANCE = 2;
    public const float THRILLING_PASS_MAX_DISTANCE = 30;
    public const float THRILLING_PASS_TOTAL_TIME = 0.5f;

    // Collisions
    public const float CAR_COLLISION_REDUCTION = 0.5f;
    public const float CAR_COLLISION_ADDITION = 0.8f;
    public const float CAR_COLLISION_ADDITION_REDUCTION_TIME = 0.8f;
    public const float OBSTACLE_REDUCTION_TIME = 1;
    public const float FRONT_OBSTACLE_CHECK_DISTANCE = 30;
    public const float BACK_SIDE_COLLISION_DOT = -0.7f;
    public const float CAR_CRASH_TO_END_TIME = 20;

    // Swing of the body at a change of lane: to this angle within this time, one after the other.
    public const float CAR_ROTATE_FIRST_STEP = 18, CAR_ROTATE_FIRST_TIME = 0.15f;
    public const float CAR_ROTATE_SECOND_STEP = 8, CAR_ROTATE_SECOND_TIME = 0.05f;
    public const float CAR_ROTATE_THIRD_STEP = -4, CAR_ROTATE_THIRD_TIME = 0.1f;
    public const float CAR_ROTATE_FOURTH_STEP = 0, CAR_ROTATE_FOURTH_TIME = 0.05f;
    public const float PLANE_ROTATE_FIRST_STEP = -18, PLANE_ROTATE_FIRST_TIME = 0.4f;
    public const float PLANE_ROTATE_SECOND_STEP = 0, PLANE_ROTATE_SECOND_TIME = 0.2f;

    // Falls and trampolines
    public const float CAR_GRAVITY = 9.8f;
    public const float TRAMPOLINE_ACC_TIME = 30;
    public const float TRAMPOLINE_MAX_ADDITION = 35, TRAMPOLINE_MIN_ADDITION = 30;
    public const float TRAMPOLINE_END_TERMINATE_RANGE = 150;
    public static readonly Vector3 TRAMPOLINE_DIR_POWER = new(0, 2, 0.2f), TRAMPOLINE_CHECK_GROUND_LIGHT = new(0, -1, 1);
    public static readonly float[] TRAMPOLINE_BOUNCE_VEL = [10, 5, 2];

    // Drifts
    public const int DRIFT_SAMPLE_COUNT = 4;
    public const float DRIFT_DECIDE_ANGLE = 10;

    // Camera
    public const float CAMERA_CHANGE_TIME = 1;
    public const float MAX_FAR_VISIBLE_DISTANCE = 300, MAX_NEAR_VISIBLE_DISTANCE = 300;

    // The game itself asks for none of these: changing them changes nothing.
    public const int ROAD_MAX_COUNT = 5, ROAD_MAX_COUNT_LOTTERY = 5;
    public const float ROAD_SIDE_CENTER = 5, TO_LANE_TIME = 0.2f, PATHING_CHANGE_LINE_MAX_SPEED = 3;
    public const float CAR_INVICIBLE_TIME = 6, CAR_DEAD_DECELERATE_MUL = 1, CAR_RESET_ACC_TIME = 0.1f, DEFAULT_MONSTER_GRAVITY = 10;
    public const float N2O_TOTAL_TIME = 4, THRILLING_PASS_SPEED_ADDITION = 20;
    public const float TRAMPOLINE_DROP_BOUNCE_MAX_TIME = 2, TRAMPOLINE_AIR_ROTATE_COEFFICIENT = 1;
    public const float WHEEL_ROTATE_ANGLE_PER_SECOND = 50, WHEEL_ROTATE_ATTACH_MAX_SPEED = 150;
    public static readonly Vector3 CAR_CRASH_FWD_ROTATE = new(-120, 0, 0), CAR_CRASH_LEFT_ROTATE = new(-120, 0, 0), CAR_CRASH_RIGHT_ROTATE = new(-120, 0, 0);
    public static readonly Vector3 CAR_CRASH_FWD_OFFSET = new(0, 200, 0), CAR_CRASH_LEFT_OFFSET = new(0, 200, 0), CAR_CRASH_RIGHT_OFFSET = new(0, 200, 0);
}
