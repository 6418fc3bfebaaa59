namespace FiveLanes.Game;

/// <summary>Shows one of two or three groups of things in turn, until the player has touched one.</summary>
public sealed class Ani2PoleTransfor : AniBase
{
    static readonly string[] Poles = ["Pole", "ReversePole", "ThirdStatePole"];

    public bool UsePoleNoThird = true;

    /// <summary>Seconds for each.</summary>
    public float MaxPoleTime = 1;

    int CurPole;
    float CurPoleTime;
    bool UseChange;

    public override void Init()
    {
        base.Init();
        UseChange = true;
        ChangePole(0);
    }

    /// <summary>Off: the present group stays.</summary>
    public void SetUseChange(bool flag) => UseChange = flag;

    public override void UpdateBehaviour(float deltaTime, Vector3 pos, int state)
    {
        CurPoleTime += deltaTime;
        if (UseChange && CurPoleTime > MaxPoleTime) ChangePole((CurPole + 1) % (UsePoleNoThird ? 2 : 3));
    }

    /// <summary>Shows this group alone.</summary>
    public void ChangePole(int pole)
    {
        (CurPole, CurPoleTime) = (pole, 0);
        for (var i = 0; i < Poles.Length; i++) Show(i, i == pole);
    }

    // Show or hide one group, whatever the others do.

    public void PoleTf(bool flag) => Show(0, flag);
    public void ReversePoleTf(bool flag) => Show(1, flag);
    public void ThirdStatePoleTf(bool flag) => Show(2, flag);

    void Show(int pole, bool flag) => Object.Children[0].Find(Poles[pole])?.SetActive(flag);
}
