namespace FiveLanes.Game;

/// <summary>A short text of a saved list: an id and its fields, "1101|1" or "20004:200".</summary>
static class Entry
{
    /// <summary>Place of an id's first entry in the list, or -1.</summary>
    public static int Find(List<string> list, int id)
    {
        for (var i = 0; i < list.Count; i++)
            if (Number(list[i], 0) == id) return i;
        return -1;
    }

    /// <summary>A field as a number, 0 when it is none.</summary>
    public static int Number(string entry, int field) => int.TryParse(entry.AsSpan(Place(entry, field)), out var number) ? number : 0;

    /// <summary>The text from a field on.</summary>
    public static string Rest(string entry, int field) => entry[Place(entry, field).Start..];

    public static string With(string entry, int field, int value)
    {
        var place = Place(entry, field);
        return $"{entry.AsSpan(0, place.Start.Value)}{value}{entry.AsSpan(place.End.Value)}";
    }

    /// <summary>One entry for each id from the first to the last, all with the same text after the id.</summary>
    public static List<string> Row(int from, int last, string rest) =>
        [.. Enumerable.Range(from, last - from + 1).Select(id => id + rest)];

    static Range Place(string entry, int field)
    {
        var start = 0;
        while (true)
        {
            var length = entry.AsSpan(start).IndexOfAny('|', ':');
            var end = length < 0 ? entry.Length : start + length;
            if (field-- == 0) return start..end;
            if (length < 0) return end..end;
            start = end + 1;
        }
    }
}
