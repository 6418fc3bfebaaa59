using System.Numerics;
using System.Runtime.CompilerServices;

namespace FiveLanes.Engine;

/// <summary>Puts other elements in their places, before these are laid out themselves.</summary>
interface IArranges { void Arrange(); }

/// <summary>
/// Sets its active children in rows or columns and closes up around hidden ones. With a number of columns it fills row by row,
/// with a number of rows column by column, with neither a single row.
/// </summary>
public sealed class Grid : PagePart, IArranges
{
    [Template] public Vector2 Cell { get; set => Set(ref field, value); } = new(100);
    [Template] public Vector2 Spacing { get; set => Set(ref field, value); }

    /// <summary>Left, top, right, bottom.</summary>
    [Template] public Vector4 Padding { get; set => Set(ref field, value); }

    [Template] public int Columns { get; set => Set(ref field, value); }
    [Template] public int Rows { get; set => Set(ref field, value); }
    [Template] public Align Align { get; set => Set(ref field, value); } = Align.Left;

    /// <summary>Area that the children take up, with the padding.</summary>
    internal Vector2 Needed { get; private set; }

    /// <summary>What the places were worked out from: until it changes, others may move the children.</summary>
    int arranged;

    public void Arrange()
    {
        if (Object.Get<Rect>() is not { } rect) return;
        var area = rect.Area;
        var (count, from) = (0, HashCode.Combine(area, Changes));
        for (var i = 0; i < Object.Children.Count; i++)
        {
            if (Member(i) is not { } member) continue;
            count++;
            from = HashCode.Combine(from, RuntimeHelpers.GetHashCode(member), member.Changes);
        }
        if (from == arranged) return;
        arranged = from;
        var columns = Columns > 0 ? Math.Min(Columns, count) : Rows > 0 ? (count + Rows - 1) / Rows : count;
        var rows = columns == 0 ? 0 : Columns > 0 || Rows == 0 ? (count + columns - 1) / columns : Math.Min(Rows, count);
        var block = new Vector2(columns, rows) * (Cell + Spacing) - (count > 0 ? Spacing : default);
        Needed = block + new Vector2(Padding.X + Padding.Z, Padding.Y + Padding.W);
        var free = area.X - Needed.X;
        var first = new Vector2(rect.Min.X + Padding.X + free * Align switch { Align.Left => 0, Align.Right => 1, _ => 0.5f }, rect.Max.Y - Padding.Y);
        for (int i = 0, index = 0; i < Object.Children.Count; i++)
        {
            if (Member(i) is not { } member) continue;
            var (column, row) = Columns > 0 || Rows == 0 ? (index % columns, index / columns) : (index / rows, index % rows);
            index++;
            // Each keeps its own size, in the middle of its cell.
            member.Place();
            var middle = first + new Vector2(column, -row) * (Cell + Spacing) + new Vector2(Cell.X, -Cell.Y) / 2;
            member.Object.LocalPosition = new(middle - (member.Min + member.Max) / 2, member.Object.LocalPosition.Z);
        }
    }

    Rect? Member(int index) => Object.Children[index] is { Active: true, IsDestroyed: false } child ? child.Get<Rect>() : null;
}
