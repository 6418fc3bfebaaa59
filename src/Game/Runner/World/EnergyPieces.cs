namespace FiveLanes.Game;

/// <summary>Pieces of energy that the player finds in a run: three make a shield, and until then the screen shows how many are missing.</summary>
public sealed class EnergyPieces
{
    const uint TwoMissing = 10016, OneMissing = 10017;

    public float Pieces { get; private set; }

    /// <summary>For how many a found piece counts.</summary>
    public float Worth { get; set; } = 1;

    public void Collect(ITraveller player)
    {
        Pieces += Worth;
        if (Pieces <= 2)
        {
            ScreenEffectManager.Instance.CreateScreenEffect(Pieces <= 1 ? TwoMissing : OneMissing);
            return;
        }
        Pieces = 0;
        player.Shield();
    }
}
