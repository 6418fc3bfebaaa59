namespace FiveLanes.Game;

public delegate void CyMessageDelegate<in T>(T parameter);

/// <summary>Calls all listeners of a key.</summary>
public sealed class MessageCenter : SingletonNoMono<MessageCenter>
{
    readonly Dictionary<string, List<Delegate>> EventDic = [];

    /// <summary>Keys with at least one listener.</summary>
    public IReadOnlyCollection<string> Keys => EventDic.Keys;

    public void AddListener<T>(string StrFunctionKey, CyMessageDelegate<T> FunctionPointer)
    {
        if (!CheckAddingListener(StrFunctionKey, FunctionPointer)) return;
        if (!EventDic.TryGetValue(StrFunctionKey, out var listeners)) EventDic[StrFunctionKey] = listeners = [];
        listeners.Add(FunctionPointer);
    }

    /// <summary>Whether the listener isn't there yet.</summary>
    public bool CheckAddingListener(string StrKey, Delegate AddingDelegate) =>
        !EventDic.TryGetValue(StrKey, out var listeners) || !listeners.Contains(AddingDelegate);

    public void RemoveListener<T>(string StrFunctionKey, CyMessageDelegate<T> FunctionPointer)
    {
        if (!EventDic.TryGetValue(StrFunctionKey, out var listeners)) return;
        listeners.Remove(FunctionPointer);
        if (listeners.Count == 0) EventDic.Remove(StrFunctionKey);
    }

    /// <summary>In the order of registration. A listener added during a run is called from the next run on.</summary>
    public void Run<T>(string StrFunctionKey, T Parameter)
    {
        if (!EventDic.TryGetValue(StrFunctionKey, out var listeners)) return;
        foreach (var listener in listeners.ToArray()) ((CyMessageDelegate<T>)listener)(Parameter);
    }
}
