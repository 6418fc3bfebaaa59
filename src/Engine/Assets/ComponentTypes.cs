using System.Collections.Concurrent;

namespace FiveLanes.Engine;

/// <summary>Component classes by plain name, from this library and all that use it.</summary>
static class ComponentTypes
{
    static readonly ConcurrentDictionary<string, Type?> Known = new();

    public static Type? Find(string name) => Known.GetOrAdd(name, static name =>
    {
        var own = typeof(Component).Assembly;
        return AppDomain.CurrentDomain.GetAssemblies()
            .Where(a => a == own || a.GetReferencedAssemblies().Any(r => r.Name == own.GetName().Name))
            .SelectMany(a => a.GetTypes())
            .FirstOrDefault(t => t.Name == name && !t.IsAbstract && t.IsSubclassOf(typeof(Component)));
    });
}
