namespace FiveLanes.Game;

public enum ESmoothFollow
{
    /// <summary>Keeps the distance that it has.</summary>
    None,
    /// <summary>Eases to the far distance.</summary>
    PullFar,
    /// <summary>Eases back to the usual one.</summary>
    ResetPullFar,
}

/// <summary>Keeps the camera rig behind the player. It turns with him at once, but rises and sinks softly.</summary>
public sealed class SmoothFollow : Component
{
    // Shares of the way that is left, per second
    const float PullFarRate = 5, ResetPullFarRate = 3;

    /// <summary>Steps in which the rig keeps its height without any softness.</summary>
    const int FirmSteps = 30;

    public SceneObject? target;

    /// <summary>The racer that is followed.</summary>
    public SceneObject? pTarget => target;

    // Behind and above the target; the template's values are those to which all changes come back.
    public float distance = 10, height = 5;

    /// <summary>Rate at which the rig rises and sinks.</summary>
    public float heightDamping = 5;

    readonly CameraReach back = new(), up = new();
    float pullFarValue, pullFarRate = PullFarRate;
    int firmStepsLeft;

    protected override void OnStart() => (back.Rest, up.Rest) = (distance, height);

    // Each event takes back only what it asked for, see CameraWishes.

    public void ChangemStatue(ESmoothFollow _statue, CameraEvent _cause = default)
    {
        switch (_statue)
        {
            case ESmoothFollow.None: back.Stop(); break;
            case ESmoothFollow.PullFar: back.Ask(_cause, pullFarValue, pullFarRate); break;
            case ESmoothFollow.ResetPullFar: back.TakeBack(_cause, ResetPullFarRate); break;
        }
    }

    /// <summary>The far distance, also for an event that has been pulled far already.</summary>
    public void SetPullFarValue(float _value, CameraEvent _cause = default)
    {
        pullFarValue = _value;
        if (back.IsAskedBy(_cause)) ChangemStatue(ESmoothFollow.PullFar, _cause);
    }

    public void SetPullFarTime(float _time) => pullFarRate = _time;

    /// <param name="_speed">Share of the way that is left, per second.</param>
    public void ChangeDis(float _dis, float _speed, CameraEvent _cause = default) => back.Ask(_cause, _dis, _speed);
    public void ResetChangeDis(float _speed, CameraEvent _cause = default) => back.TakeBack(_cause, _speed);
    public void ChangeHeight(float _height, float _speed, CameraEvent _cause = default) => up.Ask(_cause, _height, _speed);
    public void ResetChangeHeight(float _speed, CameraEvent _cause = default) => up.TakeBack(_cause, _speed);

    // One step of such a change, to be called in every step
    public void ChangeLerpDie(float _dis, float _time) => distance = Step(distance, _dis, _time);
    public void ResetChangeLerpDie(float _time) => ChangeLerpDie(back.Rest, _time);
    public void ChangeLerpHeight(float _height, float _time) => height = Step(height, _height, _time);
    public void ResetChangeLerpHeight(float _time) => ChangeLerpHeight(up.Rest, _time);

    static float Step(float now, float to, float rate) => float.Lerp(now, to, SEHCameraManage.Share(rate));

    /// <summary>At the wanted height at once, and firmly so for a moment.</summary>
    public void SetMomentWantedHeight() => firmStepsLeft = FirmSteps;

    protected override void FixedUpdate()
    {
        if (!target.Alive()) target = SEHCharacterManager.Instance.pPlayer?.Object;
        if (target == null) return;

        distance = back.Step(distance);
        var at = target.Position;
        var turn = Turn.FromEuler(0, (target.Get<SEHCharacter>()?.Seen ?? target).Euler.Y, 0);
        var above = Object.Position.Y;
        above += (at.Y + height - above) * (firmStepsLeft > 0 ? 1 : SEHCameraManage.Share(heightDamping));
        if (firmStepsLeft > 0) firmStepsLeft--;
        Object.Position = at with { Y = above } - Vector3.Transform(distance * Vector3.UnitZ, turn);
        Object.Rotation = turn;
        height = up.Step(height);
    }
}
