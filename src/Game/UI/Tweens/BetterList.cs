using System.Collections;

namespace FiveLanes.Game;

/// <summary>A list whose store is open to the caller and never shrinks by itself: only the first <see cref="size"/> places count.</summary>
public sealed class BetterList<T> : IEnumerable<T>
{
    const int First = 32;

    public T[]? buffer;
    public int size;

    public T this[int i] { get => buffer![i]; set => buffer![i] = value; }

    public void Add(T item) => Insert(size, item);

    /// <summary>Doubles the store.</summary>
    public void AllocateMore() => Array.Resize(ref buffer, Math.Max(2 * (buffer?.Length ?? 0), First));

    /// <summary>Appends when there is no such index.</summary>
    public void Insert(int index, T item)
    {
        if (buffer == null || size == buffer.Length) AllocateMore();
        if (index < 0 || index > size) index = size;
        Array.Copy(buffer!, index, buffer!, index + 1, size - index);
        buffer![index] = item;
        size++;
    }

    public bool Contains(T item) => IndexOf(item) >= 0;
    public int IndexOf(T item) => buffer == null ? -1 : Array.IndexOf(buffer, item, 0, size);

    public bool Remove(T item)
    {
        var index = IndexOf(item);
        RemoveAt(index);
        return index >= 0;
    }

    public void RemoveAt(int index)
    {
        if (index < 0 || index >= size) return;
        size--;
        Array.Copy(buffer!, index + 1, buffer!, index, size - index);
        buffer![size] = default!;
    }

    /// <summary>Takes the last one off; nothing from an empty list.</summary>
    public T? Pop()
    {
        if (size == 0) return default;
        var last = buffer![size - 1];
        RemoveAt(size - 1);
        return last;
    }

    /// <summary>Empties the list, but keeps the store with its contents.</summary>
    public void Clear() => size = 0;

    public void Release() => (buffer, size) = (null, 0);

    public void Trim()
    {
        if (size == 0) buffer = null;
        else Array.Resize(ref buffer, size);
    }

    /// <summary>The trimmed store itself; null for an empty list.</summary>
    public T[]? ToArray()
    {
        Trim();
        return buffer;
    }

    /// <summary>Sorts; equal items keep their order.</summary>
    public void Sort(Comparison<T> comparer)
    {
        for (var i = 1; i < size; i++)
        {
            var item = buffer![i];
            var place = i;
            for (; place > 0 && comparer(buffer[place - 1], item) > 0; place--) buffer[place] = buffer[place - 1];
            buffer[place] = item;
        }
    }

    /// <summary>Also visits items that are added meanwhile.</summary>
    public IEnumerator<T> GetEnumerator()
    {
        for (var i = 0; i < size; i++) yield return buffer![i];
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
