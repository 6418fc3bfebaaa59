namespace FiveLanes.Game;

/// <summary>Hands out used objects before it makes new ones.</summary>
public sealed class ObjectPool<T>(Action<T>? actionOnGet, Action<T>? actionOnRelease) where T : class, new()
{
    readonly Stack<T> m_Stack = new();

    /// <summary>Made so far.</summary>
    public int countAll { get; private set; }
    public int countInactive => m_Stack.Count;
    public int countActive => countAll - countInactive;

    public T Get()
    {
        if (!m_Stack.TryPop(out var element))
        {
            element = new();
            countAll++;
        }
        actionOnGet?.Invoke(element);
        return element;
    }

    public void Release(T element)
    {
        if (m_Stack.TryPeek(out var last) && last == element)
        {
            Logger.Error("Internal error. Trying to destroy object that is already released to pool.");
            return;
        }
        actionOnRelease?.Invoke(element);
        m_Stack.Push(element);
    }
}

/// <summary>Lists for a moment's search through an object's components.</summary>
public static class ComponentListPool
{
    static ObjectPool<List<Component>> Pool => World.Current.Single(static () => new ObjectPool<List<Component>>(null, static list => list.Clear()));

    public static List<Component> Get() => Pool.Get();
    public static void Release(List<Component> toRelease) => Pool.Release(toRelease);
}
