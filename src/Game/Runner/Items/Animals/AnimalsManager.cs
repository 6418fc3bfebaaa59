namespace FiveLanes.Game;

/// <summary>Animals that belong to no section.</summary>
public sealed class AnimalsManager : SystemBase
{
    readonly ItemList mAnimalsList = new();

    public static AnimalsManager Instance => World.Current.Single<AnimalsManager>();

    /// <summary>Takes an animal over from its section and moves it from then on.</summary>
    public void CreateAnimal(RunningAnimal ra) => mAnimalsList.TakeOver(ra);

    /// <summary>It is let go when all animals have had their turn.</summary>
    public void RemoveAnimal(RunningAnimal ra) => ra.Recycle(true);

    /// <summary>Removals wait from here to <see cref="EndNotify"/>.</summary>
    public void BeginNotify() => mAnimalsList.BeginUpdate();
    public void EndNotify() => mAnimalsList.EndUpdate();

    protected override void OnSystemUpdate(float deltaTime) => mAnimalsList.ForEach(deltaTime, static (animal, time) => animal.ItemUpdate(time));
    protected override void OnSystemLevelGoingUnload() => mAnimalsList.Clear();
}
