namespace FiveLanes.Game;

/// <summary>Lists and maps in the short forms that <see cref="StringExtension"/> reads.</summary>
public static class IEnumerableExtension
{
    public static string PackList<T>(this IEnumerable<T> list, char listSpriter) => string.Join(listSpriter, list.Select(Text));

    public static string PackMap<TKey, TValue>(this IEnumerable<KeyValuePair<TKey, TValue>> map, char keyValueSpriter, char mapSpriter) =>
        string.Join(mapSpriter, map.Select(entry => $"{Text(entry.Key)}{keyValueSpriter}{Text(entry.Value)}"));

    static string? Text<T>(T item) => Convert.ToString(item);
}

/// <summary>Look-ups that return something new when there is no such key.</summary>
public static class DictionaryExtensions
{
    public static T? Get<T>(this IReadOnlyList<T>? list, int index) =>
        list != null && index >= 0 && index < list.Count ? list[index] : GetDefaultValue<T>();

    public static TValue? Get<TKey, TValue>(this IReadOnlyDictionary<TKey, TValue>? dictionary, TKey key) =>
        dictionary != null && dictionary.TryGetValue(key, out var value) ? value : GetDefaultValue<TValue>();

    /// <summary>A new object of a class that can be made without arguments; otherwise 0 or null.</summary>
    public static T? GetDefaultValue<T>() => typeof(T).GetConstructor(Type.EmptyTypes) == null ? default : Activator.CreateInstance<T>();

    /// <param name="provider">Asked only when there is no such key.</param>
    public static TValue GetValueOrDefault<TKey, TValue>(this IReadOnlyDictionary<TKey, TValue> dictionary, TKey key, Func<TValue> provider) =>
        dictionary.TryGetValue(key, out var value) ? value : provider();

    public static TValue GetValueOrDefaultValueProvider<TKey, TValue>(this IReadOnlyDictionary<TKey, TValue> dictionary, TKey key, Func<TValue> defaultValueProvider) =>
        dictionary.GetValueOrDefault(key, defaultValueProvider);
}
