namespace FiveLanes.Game;

/// <summary>
/// Flies before the player, looks at him, sways from side to side and drops things. It only flies along z, so it belongs on
/// road in that direction. It begins when the player is nearer than <see cref="nearFollowDis"/>.
/// </summary>
public sealed class AniFollowAircraft : AniBase
{
    /// <summary>Number of things to drop that are made in advance.</summary>
    const int PreloadedShots = 20;

    public enum State { Following, Exiting }

    /// <summary>Flies with the player, or has stopped and lets him pass.</summary>
    public State currentState { get; set; }

    /// <summary>Seconds until it stops.</summary>
    public float ExitTime = 999;

    /// <summary>How far it sways to each side, and how fast.</summary>
    public float FloatHeight = 9, FloatStrength = 2;

    /// <summary>What it drops, and seconds from one to the next.</summary>
    public int ShotID = 40073;
    public float MaxShotTime = 0.5f;

    /// <summary>Distances to the player: nearer than the first it flies ahead, beyond the others it waits for him.</summary>
    public float nearFollowDis = 30, fastFollowDis = 40, fastestFollowDis = 45;

    /// <summary>Speeds at the start and for each of these distances, and how fast it gets there.</summary>
    public float normalSpeed = 50, nearSpeed = 100, fastSpeed = -2, fastestSpeed = -20, SpeedTime = 20;

    float curTime, curShotTime, curFollowSpeed, VariableSpeed, middle;
    int FloatDis;

    /// <summary>It waits for the player to come near; otherwise for him to fall back.</summary>
    bool waits;

    public override void Init()
    {
        base.Init();
        (currentState, curTime, curShotTime) = (State.Following, 0, 0);
        curFollowSpeed = VariableSpeed = normalSpeed;
        (FloatDis, waits) = (-1, true);
        middle = Object.LocalPosition.X;
        if (Shot is { } path) SectionLogic.PreloadProp($"{ShotID}", path, PreloadedShots);
    }

    string? Shot => CfgCollectorManager.Instance.pUnitPathEditor.GetValueOrDefault($"{ShotID}")?.Path;

    public override void UpdateBehaviour(float deltaTime, Vector3 pos, int state)
    {
        if (curTime >= ExitTime) currentState = State.Exiting;
        if (currentState == State.Exiting) return;
        curTime += deltaTime;
        FollowingSpeed(Vector3.Distance(Object.Position, pos));
        Object.LookAt(pos);
        MoveLeftRight(deltaTime);
        ShotPos(deltaTime);
        curFollowSpeed = float.Lerp(curFollowSpeed, VariableSpeed, Math.Min(1, SpeedTime * deltaTime));
        Object.Position += curFollowSpeed * deltaTime * Vector3.UnitZ;
    }

    void FollowingSpeed(float distance)
    {
        if (waits ? distance >= nearFollowDis : distance <= fastFollowDis) return;
        VariableSpeed = waits ? nearSpeed : distance > fastestFollowDis ? fastestSpeed : fastSpeed;
        waits = !waits;
    }

    void MoveLeftRight(float deltaTime)
    {
        var place = Object.LocalPosition;
        if (Math.Abs(place.X - middle) > FloatHeight) FloatDis = -Math.Sign(place.X - middle);
        Object.LocalPosition = place with { X = place.X + FloatDis * FloatStrength * deltaTime };
    }

    void ShotPos(float deltaTime)
    {
        if (curShotTime < MaxShotTime)
        {
            curShotTime += deltaTime;
            return;
        }
        curShotTime = 0;
        if (Shot is { } path) SceneSectionManager.Instance?.AddProp($"{ShotID}", path, Object.Position);
    }
}
