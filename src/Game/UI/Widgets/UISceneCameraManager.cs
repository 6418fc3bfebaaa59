namespace FiveLanes.Game;

/// <summary>
/// The two cameras of the menu's scene, one of which draws: a plain one that is moved, turned and zoomed, and one that clips move.
/// Without the second one the first is always used.
/// </summary>
public sealed class UISceneCameraManager : Component
{
    const string Rig = "Prefabs/Camera/Main Camera/UISceneCamera";

    /// <summary>Part of the remaining way that is covered in a second, and the distances that count as arrived: units, degrees, degrees of view.</summary>
    const float MoveRate = 1.5f, NearPlace = 0.03f, NearTurn = 0.04f, NearView = 0.05f;

    /// <summary>For each driver with clips: the object that carries the camera while they play.</summary>
    static readonly Dictionary<string, string> Mounts =
        new() { ["1101"] = "Camera_quanjing", ["2101"] = "Camera_zhu", ["3101"] = "Camera_niao", ["4101"] = "Camera_shu" };

    Vector3? mMovePos;
    Quaternion? mRotaQuat;
    float? mFOVValue;
    float mTime;
    bool mIsRoleCam, isZoomingIn;
    Action<bool>? mAction;

    public Camera pCamera { get; private set; } = null!;
    public SceneObject pCameraTrans => pCamera.Object;

    /// <summary>The whole rig.</summary>
    public SceneObject pCameraParent => Object;
    public Animator? pAnimator { get; private set; }
    public Camera? pAnicamera { get; private set; }

    /// <summary>Null without the rig.</summary>
    public static UISceneCameraManager? Instance
    {
        get
        {
            var world = World.Current;
            if (world.Find<UISceneCameraManager>() is { } known) return known;
            if (world.Assets.Template(Rig)?.Copy() is not { } rig) return null;
            rig.SetActive(true);
            var made = rig.Add<UISceneCameraManager>();
            world.SetSingle(made);
            return made;
        }
    }

    protected override void OnCreated()
    {
        pCamera = Object.Find("Camera")!.Get<Camera>()!;
        pAnimator = Object.Find("Animator")?.Get<Animator>();
        pAnicamera = Object.Find("Animator/AniCamera")?.Get<Camera>();
        SwitchCamera(false);
    }

    public void Release() => Object.Destroy();

    /// <summary>Called once with true, when the camera has reached the driver.</summary>
    public void SetAction(Action<bool> action) => mAction = action;

    public Camera GetActiveCam() => pCamera.Object.Active || pAnicamera == null ? pCamera : pAnicamera;

    public void HideCamera(bool isShow)
    {
        pCamera.Object.SetActive(isShow && !mIsRoleCam);
        pAnicamera?.Object.SetActive(isShow && mIsRoleCam);
    }

    void SwitchCamera(bool isRoleCam)
    {
        mIsRoleCam = isRoleCam;
        pAnimator?.Object.SetActive(isRoleCam);
        HideCamera(true);
    }

    /// <param name="angel">Degrees.</param>
    /// <param name="time">1: the usual speed.</param>
    public void StartMove(Vector3 pos, bool isMove, Vector3 angel, bool isRota, float time)
    {
        SwitchCamera(false);
        (mMovePos, mRotaQuat, mTime) = (isMove ? pos : null, isRota ? Turn.FromEuler(angel) : null, time);
    }

    public void StartFOV(float value, float time)
    {
        SwitchCamera(false);
        (mFOVValue, mTime) = (value, time);
    }

    public void PlayCameraLoopAni(float time) => Fly("Camera_xunhuan", "XunHuanTrigger", time);

    /// <summary>Flies to a driver, where the plain camera takes over.</summary>
    public void PlayCameraInAni(string name, float time)
    {
        if (!Mounts.TryGetValue(name, out var mount) || !Fly(mount, name + "_InTrigger", time)) return;
        var (place, turn) = CloseUp(int.Parse(name));
        (pCameraTrans.LocalPosition, pCameraTrans.LocalEuler) = (place, turn);
    }

    public void PlayCameraOutAni(string name, float time)
    {
        if (Mounts.TryGetValue(name, out var mount)) Fly(mount, name + "_OutTrigger", time);
    }

    /// <summary>Moves from where the clip has left the camera to the player's driver.</summary>
    public void PlayCameraZoomIn(float time)
    {
        if (pAnicamera == null) return;
        (pCameraTrans.Position, pCameraTrans.Rotation) = (pAnicamera.Object.Position, pAnicamera.Object.Rotation);
        var (place, turn) = CloseUp(RCPlayerData.Instance.pInGameModelName);
        StartMove(place, true, turn, true, time);
        isZoomingIn = true;
    }

    static (Vector3 Place, Vector3 Turn) CloseUp(int role)
    {
        var scene = MainSceneDef.Instance;
        var index = scene.GetRoleIndex(role);
        return (scene.pCamRole[index], scene.pCamRota[index]);
    }

    bool Fly(string mount, string trigger, float speed)
    {
        if (pAnimator == null || pAnicamera == null) return false;
        pAnicamera.Object.SetParent(pAnimator.Object.Find(mount) ?? pAnimator.Object, keepPlace: false);
        (pAnicamera.Object.LocalPosition, pAnicamera.Object.LocalEuler) = (Vector3.Zero, new(0, 180, 0));
        SwitchCamera(true);
        pAnimator.SetTrigger(trigger);
        pAnimator.Speed = speed;
        return true;
    }

    protected override void FixedUpdate()
    {
        var eye = pCameraTrans;
        var part = Math.Min(1, mTime * TimeManager.deltaTime * MoveRate);
        if (mMovePos is { } place)
        {
            eye.LocalPosition = Vector3.Lerp(eye.LocalPosition, place, part);
            if (Vector3.Distance(eye.LocalPosition, place) < NearPlace) (eye.LocalPosition, mMovePos) = (place, null);
        }
        if (mRotaQuat is { } turn)
        {
            eye.LocalRotation = Quaternion.Slerp(eye.LocalRotation, turn, part);
            if (Turn.Angle(eye.LocalRotation, turn) < NearTurn) (eye.LocalRotation, mRotaQuat) = (turn, null);
        }
        if (mFOVValue is { } view)
        {
            pCamera.FieldOfView = float.Lerp(pCamera.FieldOfView, view, Math.Min(1, mTime * TimeManager.deltaTime));
            if (Math.Abs(pCamera.FieldOfView - view) < NearView) mFOVValue = null;
        }
        if (!isZoomingIn || mMovePos != null || mRotaQuat != null) return;
        isZoomingIn = false;
        var told = mAction;
        mAction = null;
        told?.Invoke(true);
    }
}
