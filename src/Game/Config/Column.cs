using System.Reflection;

namespace FiveLanes.Game;

/// <summary>
/// A named value of a record: a public field or property. Tables use fields, as compiling hundreds of setters would cost time
/// at start.
/// </summary>
sealed class Column
{
    readonly FieldInfo? field;
    readonly PropertyInfo? property;

    Column(MemberInfo member)
    {
        field = member as FieldInfo;
        property = member as PropertyInfo;
        Name = member.Name;
    }

    public string Name { get; }

    /// <summary>In the order of the class.</summary>
    public static Column[] Of(Type record) =>
        [.. record.GetMembers(BindingFlags.Public | BindingFlags.Instance).Where(m => m is FieldInfo or PropertyInfo { CanWrite: true }).Select(m => new Column(m))];

    public object? Get(object record) => field != null ? field.GetValue(record) : property!.GetValue(record);

    public void Set(object record, object? value)
    {
        if (field != null) field.SetValue(record, value);
        else property!.SetValue(record, value);
    }

    /// <summary>A text that doesn't fit is reported and leaves the default.</summary>
    /// <param name="where">Table and row.</param>
    public void Read(object record, string text, string where)
    {
        try { Set(record, GameCommand.GetValue(text, field?.FieldType ?? property!.PropertyType)); }
        catch (Exception error) when (error is FormatException or OverflowException or ArgumentException)
        {
            Logger.Error($"{where}: {Name} can't be \"{text}\"");
        }
    }
}
