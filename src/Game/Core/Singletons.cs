namespace FiveLanes.Game;

/// <summary>A plain object of which each world has one, made when first asked for.</summary>
public abstract class SingletonNoMono<T> where T : SingletonNoMono<T>, new()
{
    public static T Instance => World.Current.Single<T>();
}

/// <summary>A component of which each world has one: found in the scene or made on an object of its own.</summary>
public abstract class MonoSingleton<T> : Component, ITakesQuit where T : MonoSingleton<T>, new()
{
    public static T Instance
    {
        get
        {
            var world = World.Current;
            if (world.Find<T>() is { } known) return known;
            if (world.FindAll<T>().FirstOrDefault() is { } found)
            {
                world.SetSingle(found);
                return found;
            }
            var made = new SceneObject("Singleton of " + typeof(T).Name) { SurvivesLoads = true }.Add<T>();
            world.SetSingle(made);
            made.Init();
            return made;
        }
    }

    /// <summary>Once, after creation, for an instance that <see cref="Instance"/> made; not for one found in a scene.</summary>
    protected virtual void Init() { }

    protected override void OnCreated()
    {
        if (World.Current.Find<T>() != null) return;
        World.Current.SetSingle((T)this);
        Object.SurvivesLoads = true;
    }

    public virtual void OnApplicationQuit()
    {
        if (World.Current.Find<T>() == this) World.Current.SetSingle<T>(null);
    }
}

/// <summary>
/// A component that is told when the program ends, after the systems have been destroyed. Pages have closed by then, and aren't told: they
/// save in their OnHide.
/// </summary>
public interface ITakesQuit
{
    void OnApplicationQuit();
}
