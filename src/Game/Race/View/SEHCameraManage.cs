namespace FiveLanes.Game;

public enum CameraShakeType { None, SpeedUp, SpeedUpLoop, Blast }

/// <summary>The camera of a race and what it does when something happens to the player.</summary>
public sealed class SEHCameraManage : Component
{
    /// <summary>Null while there is no race to see.</summary>
    public static SEHCameraManage? Instance => World.Current.Find<SEHCameraManage>() is { } camera && camera.Alive() ? camera : null;

    /// <summary>Carries the camera; others borrow it for their own views.</summary>
    public SceneObject? pCameraParent { get; private set; }
    public SmoothFollow? pSmoothFollow { get; private set; }

    protected override void OnCreated() => World.Current.SetSingle(this);

    // Moves are eased and relative to the rig; the last number is the rate
    public void StartCameraMove(bool _movePos, Vector3 _pos, bool _moveAngle, Vector3 _angel, float _timeMultiple) { }
    public void ResetCameraMove(float _time) { }
    public void StartCamereMoveAngleZ(float _z) { }

    /// <summary>Back to the rest position at once.</summary>
    public void ResetCameraPos() { }

    /// <summary>Back from another view to its own place.</summary>
    public void ResetCameraParent() { }

    public void SetFOV(float _fov) { }
    public void ResetFOV() { }
    public void SetFar(float _far) { }
    public void ResetFar() { }

    public void StartCameraShake(CameraShakeType _type) { }
    public void ResetShake() { }

    /// <summary>Lines of the start boost.</summary>
    public void ShowSpeedLineSmallJet(bool _isShow) { }
    /// <summary>Lines of the tap boost.</summary>
    public void ShowSpeedLineClickJet(bool _isShow) { }
    /// <summary>Lines of a boost strip.</summary>
    public void ShowSpeedLine1Eff(bool _isShow) { }
    /// <summary>Lines at top speed.</summary>
    public void ShowSpeedLine2Eff(bool _isShow) { }
    public void ShowSpeedLinePlane(bool _isShow) { }

    /// <summary>Weather for a while: 0 sand storm, 1 snow, 2 rain.</summary>
    public void CreateWeatherEffect(int _type) { }
    public void StartWeatherEffectLogic(int _type) { }
}
