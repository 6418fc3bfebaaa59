namespace FiveLanes.Game;

public enum ESmoothFollow
{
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

    /// <summary>Counts as reached when nearer than this.</summary>
    const float Arrived = 0.05f;

    public SceneObject? target;

    // Behind and above the target; the template's values are those to which all changes come back.
    public float distance = 10, height = 5;

    /// <summary>Rate at which the rig rises and sinks.</summary>
    public float heightDamping = 5;

    float restDistance, restHeight, pullFarValue, pullFarRate = PullFarRate;
    int firmStepsLeft;
    ESmoothFollow status;
    (float To, float Rate)? newDistance, newHeight;

    protected override void OnStart() => (restDistance, restHeight) = (distance, height);

    public void ChangemStatue(ESmoothFollow _statue) => status = _statue;
    public void SetPullFarValue(float _value) => pullFarValue = _value;
    public void SetPullFarTime(float _time) => pullFarRate = _time;

    /// <summary>At the wanted height at once, and firmly so for a moment.</summary>
    public void SetMomentWantedHeight() => firmStepsLeft = FirmSteps;

    // Eased, at a rate
    public void ChangeDis(float _dis, float _speed) => newDistance = (_dis, _speed);
    public void ResetChangeDis(float _speed) => ChangeDis(restDistance, _speed);
    public void ChangeHeight(float _height, float _speed) => newHeight = (_height, _speed);
    public void ResetChangeHeight(float _speed) => ChangeHeight(restHeight, _speed);

    // One step of such a change, to be called in every step
    public void ChangeLerpDie(float _dis, float _time) => Ease(ref distance, _dis, _time);
    public void ResetChangeLerpDie(float _time) => ChangeLerpDie(restDistance, _time);
    public void ChangeLerpHeight(float _height, float _time) => Ease(ref height, _height, _time);
    public void ResetChangeLerpHeight(float _time) => ChangeLerpHeight(restHeight, _time);

    protected override void FixedUpdate()
    {
        if (!target.Alive()) target = SEHCharacterManager.Instance.pPlayer?.Object;
        if (target == null) return;

        if (status == ESmoothFollow.PullFar) Ease(ref distance, pullFarValue, pullFarRate);
        else if (status == ESmoothFollow.ResetPullFar && Ease(ref distance, restDistance, ResetPullFarRate)) status = ESmoothFollow.None;

        var at = target.Position;
        var turn = Turn.FromEuler(0, target.Euler.Y, 0);
        var above = Object.Position.Y;
        above += (at.Y + height - above) * (firmStepsLeft > 0 ? 1 : MathF.Min(1, Clock.StepTime * heightDamping));
        if (firmStepsLeft > 0) firmStepsLeft--;
        Object.Position = at with { Y = above } - Vector3.Transform(distance * Vector3.UnitZ, turn);
        Object.Rotation = turn;

        if (newHeight is { } up && Ease(ref height, up.To, up.Rate)) newHeight = null;
        if (newDistance is { } back && Ease(ref distance, back.To, back.Rate)) newDistance = null;
    }

    /// <summary>One step nearer; true when it is there.</summary>
    static bool Ease(ref float value, float to, float rate)
    {
        value += (to - value) * MathF.Min(1, Clock.StepTime * rate);
        if (MathF.Abs(to - value) > Arrived) return false;
        value = to;
        return true;
    }
}
