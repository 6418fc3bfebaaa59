namespace FiveLanes.Game;

public static partial class EnumDataDef
{
    public enum AnimState
    {
        Normal, Run, Down, Drop1, Drop2, Dash, Magnet, Shield, Jump, Behit, Win, Attacking, SpringUp, bed1, bed2, FlyLeft, FlyRight,
    }
}

/// <summary>Who runs along the road.</summary>
public abstract class Role : Entity
{
    public RoadChecker pRoadChecker { get; } = new();
    public bool pIsInvincible { get; protected set; }
    public EnumDataDef.AnimState pCurAnimState { get; set; }
    public float pCurSpeed { get; set; }

    public Vector3 GetPos() => Object.Position;
    public void SetPos(Vector3 pos) => Object.Position = pos;

    public void MoveLeftOrRight(int direction) { }
    public virtual void Attack() { }
    public virtual void Jump() { }
    public virtual void Down() { }
    public virtual void Magnet(int itemId) { }
    public virtual void Shield() { }
    public virtual void CancelShield() { }
    public virtual void Dash(int itemId) { }
    public virtual void DeDash() { }
    public virtual void StartDash() { }
    public virtual void TouchObstacle(bool isHit, int hurt) { }
    public virtual void Behit() { }
    public virtual void Reborn() { }
    public virtual void Win() { }
    public virtual void Lose() { }
    public virtual void Fly() { }
}
