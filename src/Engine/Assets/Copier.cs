using System.Collections;

namespace FiveLanes.Engine;

/// <summary>
/// Deep copies of objects: inner references point into the copy, the own active flag stays. The copy is a template until
/// <see cref="SceneObject.Copy"/> lets it into the world.
/// </summary>
static class Copier
{
    public static SceneObject Copy(SceneObject original)
    {
        var copy = Make(original);
        Fill(original, copy, new(original, copy));
        return copy;
    }

    static SceneObject Make(SceneObject original)
    {
        var copy = original.Bare();
        foreach (var component in original.Components)
            if (component.Alive()) copy.Attach((Component)Activator.CreateInstance(component.GetType())!);
        foreach (var child in original.Children)
            if (child.Alive()) Make(child).SetParent(copy, keepPlace: false);
        return copy;
    }

    /// <summary>Members come when the whole tree stands: their setters may look around.</summary>
    static void Fill(SceneObject from, SceneObject to, Twins twins)
    {
        var at = 0;
        foreach (var component in from.Components)
            if (component.Alive()) Fill(component, to.Components[at++], twins);
        at = 0;
        foreach (var child in from.Children)
            if (child.Alive()) Fill(child, to.Children[at++], twins);
    }

    static void Fill(Component from, Component to, Twins twins)
    {
        var members = TemplateMember.Of(from.GetType());
        var values = from.Values ?? Array.ConvertAll(members, member => member.Get(from));
        // A template doesn't change any more.
        if (from.Object.IsTemplate) from.Values = values;
        for (var i = 0; i < members.Length; i++) members[i].Set(to, members[i].IsPlain ? Own(values[i]) : twins.Of(values[i]));
    }

    /// <summary>What a component writes into its array is not to be seen in other copies.</summary>
    static object? Own(object? value) => value is Array { Length: > 0 } array ? array.Clone() : value;

    /// <summary>What in the copy stands for what in the original. Most things never ask.</summary>
    sealed class Twins(SceneObject original, SceneObject copy)
    {
        Dictionary<object, object>? known;

        public object? Of(object? value)
        {
            if (value is null or Array { Length: 0 }) return value;
            if (known == null) Meet(original, copy, known = new(ReferenceEqualityComparer.Instance));
            if (value is not IList list) return known.GetValueOrDefault(value, value);
            var twin = list is Array ? (IList)Array.CreateInstance(list.GetType().GetElementType()!, list.Count) : (IList)Activator.CreateInstance(list.GetType())!;
            for (var i = 0; i < list.Count; i++)
            {
                if (twin.IsFixedSize) twin[i] = Of(list[i]);
                else twin.Add(Of(list[i]));
            }
            return twin;
        }

        static void Meet(SceneObject from, SceneObject to, Dictionary<object, object> known)
        {
            known[from] = to;
            var at = 0;
            foreach (var component in from.Components)
                if (component.Alive()) known[component] = to.Components[at++];
            at = 0;
            foreach (var child in from.Children)
                if (child.Alive()) Meet(child, to.Children[at++], known);
        }
    }
}
