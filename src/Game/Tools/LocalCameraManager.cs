namespace FiveLanes.Game;

/// <summary>The sandbox's camera: behind the figure and above its head, however it leans. There are also simpler ways to follow.</summary>
public sealed class LocalCameraManager : SystemBase
{
    const string RES_PATH = "Prefabs/Camera/Main Camera/Main Camera";

    /// <summary>Part of the remaining way that it covers in a second.</summary>
    const float mFollowSpeed = 5;

    /// <summary>Degrees that it looks down.</summary>
    const float mAngle = 28;

    /// <summary>Distance behind the figure, and radius of the circle on which the camera turns around it.</summary>
    const float mMaxDistance = 5, mMaxHeight = 3;

    /// <summary>For <see cref="SmoolthTarget"/>: the place behind and above, and how fast height and turn follow.</summary>
    const float distance = 10, height = 5, heightDamping = 2, rotationDamping = 3;

    const float Radian = MathF.PI / 180;

    Camera? mCamera;
    Vector3 mCurrentPos;
    float mCurrentDistance, mCurrentHeight, mCurrentWidth;

    public static LocalCameraManager Instance => World.Current.Single<LocalCameraManager>();

    protected override void OnSystemInit()
    {
        mCamera = LocalUIInterface.Make(RES_PATH)?.Get<Camera>();
        mCurrentPos = default;
    }

    protected override void OnSystemUpdate(float deltaTime)
    {
        if (LocalHeroManager.Instance.pLocalHero is { } hero) FollowTarget2(hero, deltaTime);
    }

    void FollowTarget2(LocalHero hero, float deltaTime)
    {
        var (sin, cos) = MathF.SinCos(hero.GetZAngle * Radian);
        var place = hero.Object.Position;
        mCurrentWidth = float.Lerp(mCurrentWidth, place.X - mMaxHeight * sin, Part(mFollowSpeed, deltaTime));
        Follow(place, mCurrentWidth, mMaxHeight * cos, deltaTime);

        // The camera leans less than the figure, above all when that stands on a wall.
        var fromUpright = MathF.Acos(Math.Min(1, Math.Abs(hero.pGroundNormal.Y))) / Radian;
        mCamera?.Object.Euler = new(mAngle * cos, mAngle * sin, hero.GetZAngle - fromUpright / 3);
    }

    /// <summary>Along the middle of the way.</summary>
    public void FollowTarget(Vector3 pos, float deltaTime) => Follow(pos, 0, mMaxHeight, deltaTime);

    /// <summary>The same from below.</summary>
    public void FollowTargetReverse(Vector3 pos, float deltaTime) => Follow(pos, 0, -mMaxHeight, deltaTime);

    void Follow(Vector3 pos, float x, float above, float deltaTime)
    {
        var part = Part(mFollowSpeed, deltaTime);
        mCurrentDistance = float.Lerp(mCurrentDistance, mMaxDistance, part);
        mCurrentHeight = float.Lerp(mCurrentHeight, above, part);
        mCurrentPos = Vector3.Lerp(mCurrentPos, new(x, pos.Y + mCurrentHeight, pos.Z - mCurrentDistance), part);
        mCamera?.Object.Position = mCurrentPos;
    }

    /// <summary>Turns after the thing and looks at it.</summary>
    public void SmoolthTarget(SceneObject target, float deltaTime)
    {
        if (mCamera?.Object is not { } eye) return;
        var turn = MathF.IEEERemainder(target.Euler.Y - eye.Euler.Y, 360) * Part(rotationDamping, deltaTime);
        var up = float.Lerp(eye.Position.Y, target.Position.Y + height, Part(heightDamping, deltaTime));
        var behind = Vector3.Transform(Vector3.UnitZ, Turn.FromEuler(0, eye.Euler.Y + turn, 0)) * distance;
        eye.Position = (target.Position - behind) with { Y = up };
        eye.LookAt(target.Position);
    }

    static float Part(float speed, float deltaTime) => Math.Min(1, speed * deltaTime);
}
