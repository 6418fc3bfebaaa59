using FiveLanes.Game;

namespace FiveLanes.Races;

/// <summary>Looks whether all racers stay on the road, and the player in the picture.</summary>
/// <param name="fault">Is told which racer and what.</param>
sealed class Safety(SEHCharacter[] racers, Action<int, string> fault)
{
    /// <summary>Seconds that the player may be out of the picture, and from his feet to the middle of him.</summary>
    const float Hidden = 0.1f, Waist = 1.5f;

    /// <summary>The lowest take-off over the road; the end of a ramp is twice as high.</summary>
    const float TakeOff = 1;

    readonly bool[] fallen = new bool[racers.Length];
    float hiddenFor;
    int takeOffs;

    /// <summary>Once a tick until the player has finished.</summary>
    public void Look()
    {
        for (var i = 0; i < racers.Length; i++)
        {
            var falls = Rays.First(racers[i].Object.Position + Vector3.UnitY, -Vector3.UnitY, 100, 1 << Mover.Ground) == null;
            if (falls && !fallen[i]) fault(i, "leaves the road");
            fallen[i] = falls;
        }

        var at = SEHCameraManage.Instance!.pCamera.WorldToScreen(racers[0].Object.Position + Waist * Vector3.UnitY);
        var before = hiddenFor;
        hiddenFor = at is { X: > 0 and < 1280, Y: > 0 and < 720, Z: > 0 } ? 0 : hiddenFor + Clock.TickTime;
        if (hiddenFor > Hidden && before <= Hidden) fault(0, "is out of the picture");

        // Gates behind which vehicles fly count as take-offs too.
        var now = RaceTally.Instance.pDicDayInfo[EGlobalResetDayInfo.DayCollectFlyUp];
        if (now > takeOffs && !racers[0].IsFlying && racers[0].Object.Position.Y < TakeOff) fault(0, "takes off from nothing");
        takeOffs = now;
    }
}
