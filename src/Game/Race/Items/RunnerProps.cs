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
