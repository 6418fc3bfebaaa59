namespace FiveLanes.Game;

/// <summary>Rolls along the road or wobbles on its way. Its number is its speed.</summary>
public sealed class AniScroll : AniBase
{
    /// <summary>A smaller number means that it stays where it is.</summary>
    const float MinSpeed = 3;

    public bool UseScroll;
    /// <summary>Degrees per frame.</summary>
    public float SelfRotation;

    public bool UseShake;
    /// <summary>How far it leans to each side, and how fast: degrees, and degrees per frame.</summary>
    public float ShakeDegree, ShakeStrength;

    /// <summary>Follows the ground at this height.</summary>
    public bool UseSimulationGravity;
    public float SimulationGravityHeight;

    float Speed, CurShakeDegree;
    int ShakeLR;

    SceneObject ScrollTf => Object.Children[0].Children[0];
    SceneObject? ShakeNode => ScrollTf.Children.FirstOrDefault();

    public override void Init()
    {
        base.Init();
        ScrollTf.LocalRotation = Quaternion.Identity;
        if (ShakeNode is { } node) node.LocalRotation = Quaternion.Identity;
        (CurShakeDegree, ShakeLR) = (0, 1);
    }

    public override void ResetBaseData(int baseData) => Speed = Math.Abs(baseData) < MinSpeed ? 0 : baseData;

    public override void UpdateBehaviour(float deltaTime, Vector3 pos, int state)
    {
        if (state.Has(RoleSkills.Stop)) return;
        if (UseScroll) ScrollTf.LocalRotation = Quaternion.Normalize(ScrollTf.LocalRotation * Turn.FromEuler(SelfRotation, 0, 0));
        if (UseShake) Shake();
        if (Speed == 0) return;
        MoveLogic(Speed);
        if (UseSimulationGravity) GroudLogic(SimulationGravityHeight);
    }

    void Shake()
    {
        if (Math.Abs(CurShakeDegree) >= ShakeDegree) ShakeLR = CurShakeDegree > 0 ? -1 : 1;
        CurShakeDegree += ShakeLR * ShakeStrength;
        if (ShakeNode is { } node) node.LocalEuler = node.LocalEuler with { Z = CurShakeDegree };
    }
}
