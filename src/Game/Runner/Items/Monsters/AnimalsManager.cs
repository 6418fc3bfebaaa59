namespace FiveLanes.Game;

/// <summary>The animals that no section of the road looks after.</summary>
public sealed class AnimalsManager : SystemBase
{
    readonly List<RunningAnimal> mAnimalsList = [], mPendingDelList = [];
    bool mIsNotify;

    public static AnimalsManager Instance => World.Current.Single<AnimalsManager>();

    /// <summary>Takes an animal over from its section.</summary>
    public void CreateAnimal(RunningAnimal ra)
    {
        if (mAnimalsList.Contains(ra)) return;
        ra.SetListener(null);
        mAnimalsList.Add(ra);
    }

    /// <summary>Recycles any animal, in the list or not; after the pass, if one is running.</summary>
    public void RemoveAnimal(RunningAnimal ra)
    {
        if (!mIsNotify) Recycle(ra);
        else if (!mPendingDelList.Contains(ra)) mPendingDelList.Add(ra);
    }

    protected override void OnSystemUpdate(float deltaTime)
    {
        // They go with their scene.
        mAnimalsList.RemoveAll(static animal => !animal.Alive());
        mIsNotify = true;
        try
        {
            for (var i = 0; i < mAnimalsList.Count; i++) mAnimalsList[i].ItemUpdate(deltaTime);
        }
        finally { mIsNotify = false; }
        foreach (var animal in mPendingDelList) Recycle(animal);
        mPendingDelList.Clear();
    }

    void Recycle(RunningAnimal animal)
    {
        animal.Recycle(true);
        mAnimalsList.Remove(animal);
    }
}
