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

    Vector3 mCurrentPos;
    float mCurrentDistance, mCurrentHeight, mCurrentWidth;

    public static LocalCameraManager Instance => World.Current.Single<LocalCameraManager>();

    public LocalCamera? pLocalCamera { get; private set; }

    static LocalHero? Hero => LocalHeroManager.Instance.pLocalHero;

    protected override void OnSystemInit()
    {
        pLocalCamera = LocalUIInterface.Make(RES_PATH)?.Add<LocalCamera>();
        pLocalCamera?.Init();
        mCurrentPos = default;
    }

    protected override void OnSystemUpdate(float deltaTime)
    {
        if (Hero is { } hero) FollowTarget2(hero.Object.Position, deltaTime);
    }

    /// <summary>Behind the figure and above its head.</summary>
    public void FollowTarget2(Vector3 pos, float deltaTime)
    {
        if (Hero is not { } hero) return;
        var (sin, cos) = MathF.SinCos(hero.GetZAngle * Radian);
        mCurrentWidth = float.Lerp(mCurrentWidth, hero.GetXHorizontal - mMaxHeight * sin, Part(mFollowSpeed, deltaTime));
        Follow(pos, mCurrentWidth, mMaxHeight * cos, deltaTime);
        AngleAdjustment();
    }

    /// <summary>Leans with the figure, but less, above all when that stands on a wall.</summary>
    public void AngleAdjustment()
    {
        if (Hero is not { } hero) return;
        var (sin, cos) = MathF.SinCos(hero.GetZAngle * Radian);
        var fromUpright = MathF.Acos(Math.Min(1, Math.Abs(hero.pGroundNormal.Y))) / Radian;
        pLocalCamera?.Object.Euler = new(mAngle * cos, mAngle * sin, hero.GetZAngle - fromUpright / 3);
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
        pLocalCamera?.Object.Position = mCurrentPos;
    }

    /// <summary>Turns after the thing and looks at it.</summary>
    public void SmoolthTarget(SceneObject? target, float deltaTime)
    {
        if (!target.Alive() || pLocalCamera?.Object is not { } eye) return;
        var turn = MathF.IEEERemainder(target.Euler.Y - eye.Euler.Y, 360) * Part(rotationDamping, deltaTime);
        var up = float.Lerp(eye.Position.Y, target.Position.Y + height, Part(heightDamping, deltaTime));
        var behind = Vector3.Transform(Vector3.UnitZ, Turn.FromEuler(0, eye.Euler.Y + turn, 0)) * distance;
        eye.Position = (target.Position - behind) with { Y = up };
        eye.LookAt(target.Position);
    }

    static float Part(float speed, float deltaTime) => Math.Min(1, speed * deltaTime);
}
