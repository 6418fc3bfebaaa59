namespace FiveLanes.Game;

/// <summary>The sandbox's eye: behind the figure and above its head, however it leans.</summary>
public sealed class LocalCameraManager : SystemBase
{
    const string RES_PATH = "Prefabs/Camera/Main Camera/Main Camera";

    /// <summary>Share of the way that it makes in a second.</summary>
    const float mFollowSpeed = 5;

    /// <summary>Degrees that it looks down.</summary>
    const float mAngle = 28;

    /// <summary>Behind the figure, and from it to the circle on which the eye turns round it.</summary>
    const float mMaxDistance = 5, mMaxHeight = 3;

    const float Radian = MathF.PI / 180;

    Camera? mCamera;
    Vector3 mCurrentPos;
    float mCurrentDistance, mCurrentHeight, mCurrentWidth;

    public static LocalCameraManager Instance => World.Current.Single<LocalCameraManager>();

    protected override void OnSystemInit()
    {
        mCamera = LocalUIInterface.Make(RES_PATH)?.Get<Camera>();
        mCamera?.Object.Add<Defocus>();
        mCurrentPos = default;
    }

    protected override void OnSystemUpdate(float deltaTime)
    {
        if (mCamera == null || LocalHeroManager.Instance.pLocalHero is not { } hero) return;
        var (place, part) = (hero.Object.Position, Math.Min(1, mFollowSpeed * deltaTime));
        var (sin, cos) = MathF.SinCos(hero.GetZAngle * Radian);
        mCurrentDistance = float.Lerp(mCurrentDistance, mMaxDistance, part);
        mCurrentHeight = float.Lerp(mCurrentHeight, mMaxHeight * cos, part);
        mCurrentWidth = float.Lerp(mCurrentWidth, place.X - mMaxHeight * sin, part);
        mCurrentPos = Vector3.Lerp(mCurrentPos, new(mCurrentWidth, place.Y + mCurrentHeight, place.Z - mCurrentDistance), part);
        mCamera.Object.Position = mCurrentPos;

        // Less than the figure leans, most of all when it stands on a wall.
        var fromUpright = MathF.Acos(Math.Min(1, Math.Abs(hero.pGroundNormal.Y))) / Radian;
        mCamera.Object.Euler = new(mAngle * cos, mAngle * sin, hero.GetZAngle - fromUpright / 3);
    }
}
