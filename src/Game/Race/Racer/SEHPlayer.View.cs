namespace FiveLanes.Game;

// Shows with camera, page and sounds what the racer does. In a race without a window there is neither camera nor page.
public sealed partial class SEHPlayer
{
    enum BlastStatus { Thrown, Landing, Dizzy }

    /// <summary>Seconds until the racer hits the road again, and until the camera comes back.</summary>
    const float BlastLands = 0.52f, BlastCalms = 1;

    /// <summary>Pitch of the engine as the wheels begin to roll, and at top speed.</summary>
    const float EngineRest = 0.8f, EngineTop = 2.2f;

    /// <summary>The camera leans into a lane change.</summary>
    bool cameraRolled;

    bool engineOn;

    BlastStatus m_blastStatus;
    float m_fBlastStatusTime;

    static SEHCameraManage? Camera => SEHCameraManage.Instance;
    static SmoothFollow? Follow => Camera?.pSmoothFollow;
    static CMGamePanel? Page => RCUILogic.Instance.GetGamePanel();

    /// <summary>For the daily tasks.</summary>
    static void Count(EGlobalResetDayInfo item) => RaceTally.Instance.PlusDayInfo(item);

    /// <summary>The engine's sound: higher when faster, silent in the air.</summary>
    void EngineLogic()
    {
        var speed = m_curVelocity.Z / (m_characterUseData.GetMaxSpeed() * StepTime);
        var drives = speed > 0 && !IsFlying;
        if (drives != engineOn)
        {
            engineOn = drives;
            if (drives) SEHAudioManager.Instance.PlayAudio(AudioNameDef.Drive, true, true, AudioType.Sound);
            else SEHAudioManager.Instance.StopAudio(AudioNameDef.Drive);
        }
        if (drives) SEHAudioManager.Instance.SetAudioPitch(AudioNameDef.Drive, float.Lerp(EngineRest, EngineTop, speed));
    }

    // Boosts

    protected override void ShowBoost(Boost boost)
    {
        base.ShowBoost(boost);
        if (boost == pad) ShowPad(boost.IsOn);
        else if (boost == start) ShowStart(boost.IsOn);
        else if (boost == tap) ShowTap(boost.IsOn);
    }

    void ShowPad(bool on)
    {
        PullFar(CameraEvent.Strip, on ? 17 : null);
        WidenView(CameraEvent.Strip, on ? 70 : null, CameraShakeType.SpeedUpLoop);
        Camera?.ShowSpeedLine1Eff(on);
        if (!on) return;
        Page?.BehaviourSymbolTip(SymbolType.Acce);
        Count(EGlobalResetDayInfo.DayCollectAcceBelt);
        PlaySound(AudioNameDef.Game_SpeedUp);
    }

    void ShowStart(bool on)
    {
        PullFar(CameraEvent.StartBoost, on ? 14 : null);
        WidenView(CameraEvent.StartBoost, on ? 70 : null, CameraShakeType.SpeedUp);
        Camera?.ShowSpeedLineSmallJet(on);
        if (on) PlaySound(AudioNameDef.Game_SpeedUp);
    }

    void ShowTap(bool on)
    {
        if (on) Camera?.StartCameraMove(true, new(0, -3, 0), false, default, 5, CameraEvent.TapBoost);
        else Camera?.ResetCameraMove(3, CameraEvent.TapBoost);
        WidenView(CameraEvent.TapBoost, on ? 65 : null, CameraShakeType.SpeedUpLoop);
        Camera?.ShowSpeedLineClickJet(on);
        if (!on) Page?.HideEffect("EUI_001_01", 0);
        pCharacterSkill?.SetInvincible2Skill(on);
    }

    /// <param name="fieldOfView">Null: as before the boost.</param>
    static void WidenView(CameraEvent who, float? fieldOfView, CameraShakeType shake)
    {
        if (fieldOfView is { } view)
        {
            Camera?.StartCameraShake(shake);
            Camera?.SetFOV(view, who);
            return;
        }
        // Other shakes end by themselves, and a strip may have begun its own meanwhile.
        if (shake == CameraShakeType.SpeedUpLoop) Camera?.ResetShake();
        Camera?.ResetFOV(who);
    }

    /// <param name="distance">Null: as before.</param>
    static void PullFar(CameraEvent who, float? distance)
    {
        Follow?.ChangemStatue(distance == null ? ESmoothFollow.ResetPullFar : ESmoothFollow.PullFar, who);
        if (distance is { } far) Follow?.SetPullFarValue(far, who);
    }

    // Trouble

    protected override void RewriteSetSlowDownSpeed()
    {
        Page?.BehaviourSymbolTip(SymbolType.SlowDown);
        if (!SEHAudioManager.Instance.IsAudioPlaying(AudioNameDef.Game_SpeedDown)) PlaySound(AudioNameDef.Game_SpeedDown);
    }

    public override void ColCarSubSpeed()
    {
        Page?.BehaviourSymbolTip(SymbolType.SlowDown);
        RCUILogic.Instance.EndlessReduceTime();
        PlaySound(AudioNameDef.Game_Crash);
        base.ColCarSubSpeed();
    }

    public override void Die(EDieType _dieType)
    {
        base.Die(_dieType);
        Camera?.StartCameraShake(CameraShakeType.SpeedUp);
        PlaySound(AudioNameDef.CollisionCar);
    }

    protected override void RewriteOpenBlast() => (m_blastStatus, m_fBlastStatusTime) = (BlastStatus.Thrown, 0);

    protected override void RewriteBlastLogic()
    {
        m_fBlastStatusTime += StepTime;
        switch (m_blastStatus)
        {
            case BlastStatus.Thrown:
                Camera?.StartCameraShake(CameraShakeType.Blast);
                Follow?.ChangeDis(30, 3, CameraEvent.Blast);
                (m_blastStatus, m_fBlastStatusTime) = (BlastStatus.Landing, 0);
                break;
            case BlastStatus.Landing when m_fBlastStatusTime >= BlastLands:
                Camera?.StartCameraShake(CameraShakeType.SpeedUp);
                (m_blastStatus, m_fBlastStatusTime) = (BlastStatus.Dizzy, 0);
                break;
            case BlastStatus.Dizzy when m_fBlastStatusTime >= BlastCalms:
                Follow?.ResetChangeDis(1, CameraEvent.Blast);
                m_fBlastStatusTime = 0;
                break;
        }
    }

    // The road

    protected override void StartRoadPoint(bool _dirLeft)
    {
        base.StartRoadPoint(_dirLeft);
        var side = _dirLeft ? -1 : 1;
        Camera?.StartCameraMove(true, new(1.8f * side, -2, 0.1f * side), true, new(25, 6 * side, 7 * side), 1, CameraEvent.Bend);
    }

    protected override void EndRoadPoint()
    {
        base.EndRoadPoint();
        Camera?.ResetCameraMove(2, CameraEvent.Bend);
    }

    protected override void SetMoveCameraAngles(int side)
    {
        Camera?.StartCamereMoveAngleZ(side, CameraEvent.LaneChange);
        cameraRolled = true;
    }

    protected override void ResetMoveCameraAngles()
    {
        if (cameraRolled) Camera?.ResetCameraMove(3, CameraEvent.LaneChange);
        cameraRolled = false;
    }

    protected override void RewriteAvoidCar() => Count(EGlobalResetDayInfo.DayCollectAvoid);

    public override void ActivePlane(bool _active)
    {
        base.ActivePlane(_active);
        if (_active)
        {
            Follow?.ChangeDis(20, 3, CameraEvent.Flight);
            Follow?.ChangeHeight(12, 3, CameraEvent.Flight);
        }
        else
        {
            Follow?.ResetChangeDis(3, CameraEvent.Flight);
            Follow?.ResetChangeHeight(3, CameraEvent.Flight);
            // The camera goes down as fast as the racer, otherwise he would leave the picture.
            Follow?.SetMomentWantedHeight();
        }
        Camera?.ShowSpeedLinePlane(_active);
    }

    protected override void RewriteOpenInSky()
    {
        Follow?.ChangeHeight(7, 3, CameraEvent.InSky);
        Page?.BehaviourSymbolTip(SymbolType.FlyUp);
        Count(EGlobalResetDayInfo.DayCollectFlyUp);
        TaskCalManager.Instance.Collision(TaskCalType.Fly, 1);
        PlaySound(AudioNameDef.Leap);
    }

    public override void Revive()
    {
        base.Revive();
        Camera?.ResetCameraPos();
        Camera?.ResetShake();
        Follow?.SetMomentWantedHeight();
    }

    protected override void RewriteLand() => Camera?.CloseDoubleJumpCamera();

    protected override void RewriteCloseInSky()
    {
        Follow?.ResetChangeHeight(6, CameraEvent.InSky);
        Camera?.StartCameraShake(CameraShakeType.SpeedUp);
        pCharacterEffect.CreateTrampolineGroundEff();
        PlaySound(AudioNameDef.Game_Land);
    }
}
