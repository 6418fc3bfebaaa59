namespace FiveLanes.Game;

/// <summary>Something that was lost or thrown: falls, and rolls along the road.</summary>
public sealed class AniTrash : AniBase
{
    public float Speed = 10;

    public override void UpdateBehaviour(float deltaTime, Vector3 pos, int state)
    {
        if (state.Has(RoleSkills.Stop) || Speed == 0) return;
        MoveLogic(Speed);
        GroudLogic();
    }
}

/// <summary>A bullet: its item does everything.</summary>
public sealed class AniBulletBase : AniBase;
