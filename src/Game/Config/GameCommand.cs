using System.Collections;
using System.Globalization;

namespace FiveLanes.Game;

public static class GameCommand
{
    /// <summary>
    /// A cell as a value of its column's type. Whole numbers are rounded, halves to even; only "0" is false; lists are 1*2*3,
    /// maps 1:2|3:4. Throws for what is no number.
    /// </summary>
    public static object? GetValue(string value, Type type)
    {
        if (type == typeof(string)) return value;
        if (type == typeof(float)) return (float)Number(value);
        if (type == typeof(bool)) return value != "0";
        if (type.IsPrimitive) return Convert.ChangeType(Number(value), type, CultureInfo.InvariantCulture);
        if (!type.IsGenericType) return null;
        var kinds = type.GetGenericArguments();
        var made = Activator.CreateInstance(type);
        if (made is IDictionary map)
            foreach (var pair in value.Split('|').Select(p => p.Split(':')).Where(p => p.Length == 2)) map.Add(GetValue(pair[0], kinds[0])!, GetValue(pair[1], kinds[1]));
        else if (made is IList list)
            foreach (var item in value.Split('*', StringSplitOptions.RemoveEmptyEntries)) list.Add(GetValue(item.Trim(), kinds[0]));
        return made;
    }

    static double Number(string text) => double.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture);
}
