namespace FiveLanes.Game;

/// <summary>The player on the runner's road: a role on foot or a car. Pickups, pages and sections needn't know which.</summary>
public interface ITraveller
{
    /// <summary>The object that road, sky and camera follow.</summary>
    SceneObject Body { get; }

    /// <summary>Life points: the most there can be, and those left.</summary>
    (int Max, int Left) Life { get; }

    /// <summary>It stands, without life points or fuel.</summary>
    bool HasLost { get; }

    /// <summary>Whether a helper would do something now.</summary>
    /// <param name="helper">Magnet, shield or sprint of <see cref="RunnerProp"/>.</param>
    bool CanUse(int helper);

    /// <summary>Squared distance from which things fly to it.</summary>
    float Pull { get; }

    void Magnet();
    void Shield();

    /// <param name="itemId">Row that tells how long a role dashes.</param>
    void Dash(int itemId);

    /// <summary>One life point more, if one is missing.</summary>
    /// <param name="from">Where it was gained.</param>
    void Heal(Vector3 from);

    void Refuel(int energy);

    /// <summary>One piece of energy more.</summary>
    void CollectionEnergy();

    /// <summary>Back on the road with all that it needs, and a shield.</summary>
    void Revive();
}
