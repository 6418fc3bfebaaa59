using System.Globalization;

namespace FiveLanes.Game;

/// <summary>The short forms in which tables write lists, maps, places, turns and colours.</summary>
public static class StringExtension
{
    /// <summary>Trimmed pieces; empty ones are left out, blank ones count as empty texts.</summary>
    public static List<string> ParseList(string? strList, char listSpriter) =>
        [.. (strList ?? "").Trim().Split(listSpriter, StringSplitOptions.RemoveEmptyEntries).Select(piece => piece.Trim())];

    /// <summary>The first of equal keys wins; pieces that aren't one key and one value are left out.</summary>
    public static Dictionary<string, string> ParseMap(string? strMap, char keyValueSpriter, char mapSpriter)
    {
        var map = new Dictionary<string, string>();
        foreach (var piece in (strMap ?? "").Split(mapSpriter))
            if (piece.Split(keyValueSpriter) is [var key, var value]) map.TryAdd(key, value);
        return map;
    }

    // Texts below a certain length are refused at once: "(1,2,3)" is a place, "1,2,3" isn't.

    /// <summary>"red,green,blue,alpha", each 0 to 255; clear when refused.</summary>
    public static bool ParseColor(string _inputString, out Color result)
    {
        var text = _inputString.Trim();
        Span<float> parts = stackalloc float[4];
        var whole = text.Length >= 9 && ParseNumbers(text, parts);
        result = whole ? new(parts[0] / 255, parts[1] / 255, parts[2] / 255, parts[3] / 255) : Color.Clear;
        return whole;
    }

    /// <summary>"x,y,z,w". When refused, what stands before the fault is kept.</summary>
    public static bool ParseQuaternion(string _inputString, out Quaternion result)
    {
        var text = _inputString.Trim();
        Span<float> parts = stackalloc float[4];
        var whole = text.Length >= 9 && ParseNumbers(text, parts);
        result = new(parts[0], parts[1], parts[2], parts[3]);
        return whole;
    }

    /// <summary>"(x,y,z)", or longer texts also without the brackets. When refused, what stands before the fault is kept.</summary>
    public static bool ParseVector3(string _inputString, out Vector3 result)
    {
        var text = _inputString.Trim();
        Span<float> parts = stackalloc float[3];
        var whole = text.Length >= 7 && ParseNumbers(text.Trim('(', ')'), parts);
        result = new(parts);
        return whole;
    }

    static bool ParseNumbers(string text, Span<float> numbers)
    {
        var parts = text.Split(',');
        if (parts.Length != numbers.Length) return false;
        for (var i = 0; i < parts.Length; i++)
            if (!float.TryParse(parts[i], NumberStyles.Float, null, out numbers[i])) return false;
        return true;
    }

    /// <summary>Replaces one occurrence, the first from a position on.</summary>
    public static string ReplaceFirst(string input, string oldValue, string newValue, int startAt) =>
        input.IndexOf(oldValue, startAt, StringComparison.Ordinal) is >= 0 and var at ? input[..at] + newValue + input[(at + oldValue.Length)..] : input;

    /// <summary>What stands before the last "/" of a file name.</summary>
    public static string GetDirectoryName(string fileName) => fileName[..fileName.LastIndexOf('/')];

    /// <summary>Makes a folder, and those above it, where they are missing.</summary>
    public static void ExsitOrCreate(string folder) => Directory.CreateDirectory(folder);

    /// <summary>The text of an asset; empty when there is none.</summary>
    public static string GetLoadResObjString(string resName)
    {
        var holder = ObjectLoader.LoadTextAsset(resName);
        var text = holder?.pText ?? "";
        holder?.Destroy();
        return text;
    }
}
