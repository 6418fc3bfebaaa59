namespace FiveLanes.Game;

/// <summary>The pet that runs along.</summary>
public sealed class PetService : SystemBase
{
    public static PetService Instance => World.Current.Single<PetService>();

    public void ClearAllPets() { }
}
