using System.Collections;

namespace FiveLanes.Engine;

/// <summary>Deep copies of objects: inner references point into the copy, the own active flag stays. The copy is a template until
/// <see cref="SceneObject.Copy"/> lets it into the world.</summary>
static class Copier
{
    public static SceneObject Copy(SceneObject original)
    {
        var twins = new Dictionary<object, object>(ReferenceEqualityComparer.Instance);
        var copy = Make(original, twins);
        foreach (var (from, to) in twins)
            if (from is Component source) Fill(source, (Component)to, twins);
        return copy;
    }

    static SceneObject Make(SceneObject original, Dictionary<object, object> twins)
    {
        var copy = original.Bare();
        twins[original] = copy;
        foreach (var component in original.Components)
        {
            if (component.IsDestroyed) continue;
            var twin = (Component)Activator.CreateInstance(component.GetType())!;
            twins[component] = twin;
            copy.Attach(twin);
        }
        foreach (var child in original.Children)
            if (child.Alive()) Make(child, twins).SetParent(copy, keepPlace: false);
        return copy;
    }

    static void Fill(Component from, Component to, Dictionary<object, object> twins)
    {
        foreach (var member in TemplateMember.Of(from.GetType()))
            member.Set(to, Twin(member.Get(from), twins));
    }

    static object? Twin(object? value, Dictionary<object, object> twins)
    {
        if (value is null or string or ValueType) return value;
        if (twins.TryGetValue(value, out var twin)) return twin;
        if (value is not IList list) return value;
        var copy = value is Array array ? (IList)Array.CreateInstance(array.GetType().GetElementType()!, array.Length) : (IList)Activator.CreateInstance(value.GetType())!;
        for (var i = 0; i < list.Count; i++)
        {
            if (copy.IsFixedSize) copy[i] = Twin(list[i], twins);
            else copy.Add(Twin(list[i], twins));
        }
        return copy;
    }
}
