using System.Reflection;

namespace FiveLanes.Engine;

/// <summary>Component classes by plain name, from this library and all that use it.</summary>
static class ComponentTypes
{
    static readonly Lazy<Dictionary<string, Type>> All = new(() =>
    {
        var types = new Dictionary<string, Type>();
        foreach (var assembly in Assemblies())
            foreach (var type in assembly.GetTypes())
                if (type is { IsAbstract: false, IsGenericTypeDefinition: false } && type.IsSubclassOf(typeof(Component))) types.TryAdd(type.Name, type);
        return types;
    });

    public static Type? Find(string name) => All.Value.GetValueOrDefault(name);

    static HashSet<Assembly> Assemblies()
    {
        var own = typeof(Component).Assembly;
        var found = new HashSet<Assembly> { own };
        var queue = new Queue<Assembly>(AppDomain.CurrentDomain.GetAssemblies());
        while (queue.TryDequeue(out var assembly))
        {
            var uses = assembly.GetReferencedAssemblies();
            if (!uses.Any(r => r.Name == own.GetName().Name) || !found.Add(assembly)) continue;
            // The game's library may not be loaded yet: nothing of it has run.
            foreach (var used in uses)
                if (used.Name!.StartsWith("FiveLanes.")) queue.Enqueue(Assembly.Load(used));
        }
        return found;
    }
}
