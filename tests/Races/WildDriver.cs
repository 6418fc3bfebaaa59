using FiveLanes.Game;

namespace FiveLanes.Races;

/// <summary>Drives as children do when they try what happens: leaps off every ramp and in bends, boosts whenever it can, presses anything.</summary>
sealed class WildDriver(CMGamePanel page) : IDriver
{
    /// <summary>Seconds between two presses, at most.</summary>
    const float Patience = 1;

    /// <summary>Seconds in which a good driver finds the lightning for a boost; this one is given more than it takes.</summary>
    const float Charge = 15;
    const int Lightning = 100;

    /// <summary>So far ahead it looks for ramps.</summary>
    const float Sight = 55;

    /// <summary>What is steeper is a ramp.</summary>
    const float Slope = 0.1f;

    readonly SEHPlayer racer = page.pCharacter!;
    float wait, charging = Charge;

    /// <summary>Of the ramp that it heads for.</summary>
    int? lane;

    public int Boosts { get; private set; }

    public void Start() => Driver.Press(page, "BtnSpeed");

    public void Drive()
    {
        if (TimeManager.timeScale == 0) Driver.AnswerGuide();
        if ((charging -= Clock.TickTime) < 0)
        {
            charging = Charge;
            RCUILogic.Instance.PickLighting(Lightning);
        }
        if (Driver.Press(page, "CMUIRaceInfo/BtnSpeed")) Boosts++;
        if (racer.Object.Forward.Y > Slope || racer.pIsRoadPoint) racer.CallJump();
        lane = FindRamp() ?? lane;
        if (lane is { } goal && !racer.pIsRoadPoint)
        {
            if (goal < racer.pCurRoadPosID) racer.CallLMove(1);
            else if (goal > racer.pCurRoadPosID) racer.CallRMove(1);
        }
        if ((wait -= Clock.TickTime) > 0) return;
        (wait, lane) = (RandomHelper.GetRandom(0, Patience), null);
        switch (RandomHelper.GetRandom(5))
        {
            case 0 or 1: racer.CallLMove(1); break;
            case 2 or 3: racer.CallRMove(1); break;
            case 4: racer.CallJump(); break;
        }
    }

    int? FindRamp()
    {
        for (var at = 0; at < SEHCharacter.Lanes.Length; at++)
        {
            var above = racer.Object.PointToWorld(new(SEHCharacter.Lanes[at] - racer.GetCurRoadPosX(), 0, Sight)) with { Y = 5 };
            if (Rays.First(above, -Vector3.UnitY, 10, 1 << Mover.Ground) is { } hit && hit.Normal.Y < 1 - Slope * Slope / 2) return at;
        }
        return null;
    }
}
