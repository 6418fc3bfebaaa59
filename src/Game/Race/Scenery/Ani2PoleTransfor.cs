namespace FiveLanes.Game;

/// <summary>Shows one of two or three groups of things in turn, until the player has touched one.</summary>
public sealed class Ani2PoleTransfor : AniBase
{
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

    /// <summary>Shows one group alone: 0 and 1 are the first two, any other number is the third.</summary>
    public void ChangePole(int pole)
    {
        (CurPole, CurPoleTime) = (pole, 0);
        PoleTf(pole == 0);
        ReversePoleTf(pole == 1);
        ThirdStatePoleTf(pole is not (0 or 1));
    }

    // Show or hide one group, whatever the others do.

    public void PoleTf(bool flag) => Show("Pole", flag);
    public void ReversePoleTf(bool flag) => Show("ReversePole", flag);
    public void ThirdStatePoleTf(bool flag) => Show("ThirdStatePole", flag);

    void Show(string pole, bool flag) => Object.Children[0].Find(pole)?.SetActive(flag);
}
