namespace FiveLanes.Game;

/// <summary>
/// The dash of a run, from the press to its end: time slows down until a picture shows who takes over, then a double runs in the
/// role's place. A loss, a fall or a gate that comes before its end only puts it off: the rest begins when the role runs again.
/// </summary>
public sealed class RunnerDash
{
    enum Phase { Over, AskedFor, Slowing, Running }

    const float SlowDownTime = 0.1f, Standstill = 0.001f;

    Phase phase;

    /// <summary>Seconds of slowing down. They add up, so later dashes begin at once.</summary>
    float slowedFor;

    /// <summary>Seconds that are left of a dash that has already run.</summary>
    float rest;

    static GameData Run => GameData.Instance;
    static RoleService Roles => RoleService.Instance;

    /// <summary>Asked for, but not running yet: another one would be lost.</summary>
    public bool IsDue => phase is Phase.AskedFor or Phase.Slowing;

    public bool IsSlowing => phase == Phase.Slowing;

    /// <param name="itemId">Tells how long it runs.</param>
    public void AskFor(int itemId)
    {
        Run.DashItemId = itemId;
        Run.Spec_Sprint++;
        if (phase == Phase.Running) Run.DashTime = FullTime;
        else phase = Phase.AskedFor;
    }

    /// <summary>Seconds.</summary>
    static float FullTime => DLPropData.dataMap.GetValueOrDefault(Run.DashItemId)?.basisTime ?? 0;

    /// <summary>In each tick, before the figures run.</summary>
    public void Update(float deltaTime)
    {
        if (TimeManager.Instance.pIsPauseGame || !Roles.RoleEntity.Alive()) return;
        var role = Roles.RoleEntity;
        var canRun = !Run.IsLose && !Run.pIsWin && !role.isRebroningGoToRoad;
        switch (phase)
        {
            case Phase.AskedFor when canRun && rest > 0: Start(); break;
            case Phase.AskedFor when canRun: phase = Phase.Slowing; break;
            case Phase.Slowing when !canRun: PutOff(); break;
            case Phase.Slowing when TimeManager.timeScale > 0: SlowDown(role, deltaTime); break;
            case Phase.Running when (Run.DashTime -= deltaTime) <= 0: End(); break;
        }
    }

    void SlowDown(Role role, float deltaTime)
    {
        slowedFor += deltaTime;
        var speed = float.Lerp(TimeManager.timeScale, 0, Math.Min(slowedFor / SlowDownTime, 1));
        TimeManager.Instance.AskSpeed(this, speed > Standstill ? speed : 0);
        if (speed <= Standstill) role.EnterDashState();
    }

    /// <summary>The double takes over.</summary>
    public void Start()
    {
        if (!IsDue || Roles.RoleEntity is not { } role) return;
        TimeManager.Instance.TakeSpeedBack(this);
        role.HandOver();
        Roles.SetRoleVisible(false);
        phase = Phase.Running;
        Run.DashTime = rest > 0 ? rest : FullTime;
        rest = 0;
        if (Roles.CreateRobot() is Robot robot) robot.ShowDash();
        else End();
    }

    /// <summary>The runner is needed elsewhere.</summary>
    public void PutOff()
    {
        if (phase == Phase.Over) return;
        if (phase == Phase.Running) (rest, Run.DashTime) = (Run.DashTime, 0);
        phase = Phase.AskedFor;
        TimeManager.Instance.TakeSpeedBack(this);
        UIManager.Instance.GetUIPage<DLIllustrationPanel>()?.Hide();
    }

    /// <summary>The role goes on from where its double is.</summary>
    public void End()
    {
        if (phase != Phase.Running) return;
        phase = Phase.Over;
        Run.DashTime = 0;
        Roles.RobotEntity?.HandOver();
        Roles.ClearRobot();
        Roles.SetRoleVisible(true);
    }
}
