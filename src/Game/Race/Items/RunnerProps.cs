namespace FiveLanes.Game;

// Things on the road that only the runner game and its plane have.

/// <summary>A coin that can be replaced by something else.</summary>
public sealed class PropCoinBase : PropBase
{
    public bool BeReplace;
    public float ReplaceDic;
}

/// <summary>An aircraft that flies along with the racer; its AniBase moves it.</summary>
public sealed class FollowAircraft : PropBase
{
    protected override bool Roams => true;
}

/// <summary>An aircraft that the player steers.</summary>
public sealed class ControlAircraft : ItemBase
{
    public float steerHorizontalSpeed = 1, steerSpeed = 2, steerMultiple = 0.2f;

    /// <summary>Degrees, and how fast it leans.</summary>
    public float tiltAngle = 30, tiltSpeed = 10;

    /// <summary>-1 left to 1 right.</summary>
    public float GetSteerInput()
    {
        var keys = World.Current.Keys;
        return Held(Key.D, Key.Right) - Held(Key.A, Key.Left);

        int Held(Key letter, Key arrow) => keys.IsHeld(letter) || keys.IsHeld(arrow) ? 1 : 0;
    }
}

/// <summary>Tells when the clip of a rolling ball is over, and holds it there.</summary>
public sealed class SEHBallProp : Component
{
    /// <summary>Share of the clip after which it counts as over.</summary>
    const float NearlyOver = 0.99f;

    Animator? mAnimator;
    Action? AnimFinishCB;
    SceneObject? m_rollBallObj;

    public void SetCallBack(Action? _cb) => AnimFinishCB = _cb;
    public SceneObject? GetRollBallObj() => m_rollBallObj;

    protected override void OnEnabled()
    {
        m_rollBallObj ??= Object.Children.FirstOrDefault()?.Children.FirstOrDefault();
        mAnimator ??= m_rollBallObj?.Get<Animator>();
        if (mAnimator != null) mAnimator.Enabled = true;
    }

    protected override void Update()
    {
        if (mAnimator is not { Enabled: true, NormalizedTime: >= NearlyOver }) return;
        mAnimator.Enabled = false;
        AnimFinishCB?.Invoke();
    }
}
