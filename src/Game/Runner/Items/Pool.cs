namespace FiveLanes.Game;

/// <summary>A pool of the runner game: copies of one template, which know its number. The one that has waited longest goes first.</summary>
public sealed class Pool
{
    readonly int ID = -1;
    readonly SceneObject? prefab;
    readonly List<SceneObject> available = [], allObject = [];

    /// <summary>Without a template it only keeps what it is given.</summary>
    public Pool() { }

    public Pool(SceneObject obj, int num, int id)
    {
        (ID, prefab) = (id, obj);
        PrePopulate(num);
    }

    public SceneObject? GetPrefab() => prefab;
    public int GetTotalCount() => allObject.Count;

    public List<SceneObject> GetFullList()
    {
        Logger.Log($"getting list, list length= {allObject.Count}");
        return allObject;
    }

    /// <summary>Makes more copies.</summary>
    public void PrePopulate(int num)
    {
        for (; num > 0; num--) Unspawn(Make());
    }

    /// <summary>Grows to this many copies; it never shrinks.</summary>
    public void MatchPopulation(int num) => PrePopulate(num - GetTotalCount());

    SceneObject Make()
    {
        var made = prefab!.Copy();
        made.GetOrAdd<ObjectID>().SetID(ID);
        allObject.Add(made);
        return made;
    }

    public SceneObject Spawn(Vector3 pos, Quaternion rot)
    {
        if (available.Count == 0) Logger.Log("spawn new");
        var thing = available.FirstOrDefault() ?? Make();
        available.Remove(thing);
        thing.SetActive(true);
        (thing.Position, thing.Rotation) = (pos, rot);
        return thing;
    }

    public void Unspawn(SceneObject obj)
    {
        available.Add(obj);
        obj.SetActive(false);
    }

    /// <summary>Destroys all copies: the end of the pool.</summary>
    public void UnspawnAll()
    {
        foreach (var thing in allObject) thing.Destroy();
    }

    public void HideInHierarchy(SceneObject t)
    {
        foreach (var thing in allObject) thing.SetParent(t);
    }
}
