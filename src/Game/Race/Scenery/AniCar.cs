namespace FiveLanes.Game;

/// <summary>A car that drives straight ahead. Its number is its speed.</summary>
public class AniCar : AniBase
{
    /// <summary>A smaller number means that it stands.</summary>
    const float MinSpeed = 5;

    /// <summary>It stops after this distance, if it drives along the road.</summary>
    public float TheMoveDis = 500;

    float Speed, moved;

    public override void Init()
    {
        base.Init();
        moved = 0;
    }

    public override void ResetBaseData(int speed) => Speed = Math.Abs(speed) < MinSpeed ? 0 : speed;

    public override void UpdateBehaviour(float deltaTime, Vector3 pos, int state)
    {
        if (state.Has(RoleSkills.Stop) || (Object.LocalEuler.Y == 0 && moved > TheMoveDis)) return;
        Object.Position += Object.Forward * Speed * deltaTime;
        moved += Speed * deltaTime;
    }
}

/// <summary>A car with an effect and a horn.</summary>
public sealed class AniCarEffect : AniCar
{
    /// <summary>Hoots once when its lead over the player along the road is less than this.</summary>
    public bool NearEffectTrigger;
    public float NearEffectDis;

    bool canHoot, drives;

    public override void Init()
    {
        base.Init();
        canHoot = true;
        effectTf?.SetActive(false);
    }

    public override void ResetBaseData(int speed)
    {
        base.ResetBaseData(speed);
        drives = speed != 0;
    }

    public override void StartAni()
    {
        if (drives) effectTf?.SetActive(true);
    }

    public override void UpdateBehaviour(float deltaTime, Vector3 pos, int state)
    {
        base.UpdateBehaviour(deltaTime, pos, state);
        if (!canHoot || !drives || !NearEffectTrigger || Object.Position.Z - pos.Z >= NearEffectDis) return;
        canHoot = false;
        SEHAudioManager.Instance.PlayAudio(AudioNameDef.trumpet, false, true, AudioType.Sound);
    }
}
