using System.Collections.Concurrent;
using System.Reflection;

namespace FiveLanes.Engine;

/// <summary>Which hooks a component class overrides; only those are called.</summary>
[Flags]
enum HookSet
{
    None = 0, Start = 1, FixedUpdate = 2, Update = 4, LateUpdate = 8, Animate = 16,
    OverlapEnter = 32, OverlapStay = 64, OverlapLeave = 128, Overlap = OverlapEnter | OverlapStay | OverlapLeave,
}

static class HookSets
{
    static readonly ConcurrentDictionary<Type, HookSet> Known = new();

    static readonly (string Name, HookSet Hook)[] Names =
    [
        (nameof(Component.OnStart), HookSet.Start), (nameof(Component.FixedUpdate), HookSet.FixedUpdate),
        (nameof(Component.Update), HookSet.Update), (nameof(Component.LateUpdate), HookSet.LateUpdate),
        (nameof(Component.Animate), HookSet.Animate), (nameof(Component.OnOverlapEnter), HookSet.OverlapEnter),
        (nameof(Component.OnOverlapStay), HookSet.OverlapStay), (nameof(Component.OnOverlapLeave), HookSet.OverlapLeave),
    ];

    public static HookSet Of(Type type) => Known.GetOrAdd(type, static type =>
    {
        var set = HookSet.None;
        foreach (var (name, hook) in Names)
            for (var at = type; at != null && at != typeof(Component); at = at.BaseType)
                if (at.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
                    .Any(m => m.Name == name && m.GetBaseDefinition().DeclaringType == typeof(Component)))
                    set |= hook;
        return set;
    });
}
