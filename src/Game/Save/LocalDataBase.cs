namespace FiveLanes.Game;

/// <summary>A record that lives in one encrypted file of its own.</summary>
public abstract class LocalDataBase<T> where T : LocalDataBase<T>, new()
{
    public string name = typeof(T).Name;

    public virtual void Save() { }

    public virtual void Load() { }
}
