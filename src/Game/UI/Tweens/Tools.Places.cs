using System.Drawing;

namespace FiveLanes.Game;

/// <summary>Points of an area as shares of its width and height, from the lower left.</summary>
public static class RTInterPos
{
    public static readonly Vector2 LeftTop = new(0, 1), LeftMiddle = new(0, 0.5f), LeftBottom = new(0, 0),
        CenterTop = new(0.5f, 1), CenterMiddle = new(0.5f, 0.5f), CenterBottom = new(0.5f, 0),
        RightTop = new(1, 1), RightMiddle = new(1, 0.5f), RightBottom = new(1, 0);
}

public static partial class Tools
{
    /// <summary>Upper left corner, right and down from the parent's.</summary>
    public static Vector2 GetRectTransformPixelPos(Rect rectTrans)
    {
        var parent = rectTrans.Object.Parent?.Get<Rect>()?.Area ?? default;
        var corner = rectTrans.Pos + rectTrans.Size * (RTInterPos.LeftTop - rectTrans.Pivot);
        return new(parent.X * rectTrans.AnchorMin.X + corner.X, parent.Y * (1 - rectTrans.AnchorMax.Y) - corner.Y);
    }

    public static Vector2 GetRectTransformPixelSize(Rect rectTrans) => rectTrans.Area;

    public static RectangleF GetRectTransformPixelRect(Rect rectTrans) => new(new PointF(GetRectTransformPixelPos(rectTrans)), new SizeF(rectTrans.Area));

    /// <summary>Size of a page, which is the same on all screens.</summary>
    public static Vector2 GetScreenSize() => Rect.Page;

    /// <summary>The left edge stays.</summary>
    public static void SetRectTransformPixelWidth(Rect rectTrans, float width) => Grow(rectTrans, new(width - rectTrans.Area.X, 0), RTInterPos.LeftTop);

    /// <summary>The upper edge stays.</summary>
    public static void SetRectTransformPixelHeight(Rect rectTrans, float height) => Grow(rectTrans, new(0, height - rectTrans.Area.Y), RTInterPos.LeftTop);

    static void Grow(Rect rect, Vector2 more, Vector2 fixedPoint)
    {
        rect.Size += more;
        rect.Pos += more * (rect.Pivot - fixedPoint);
    }

    /// <summary>A point of an area, from its pivot.</summary>
    public static Vector2 GetPivotToInterOffset_Simple(Rect? rectTrans, Vector2 inputInterOffset) =>
        rectTrans == null ? default : rectTrans.Area * (inputInterOffset - rectTrans.Pivot);

    public static Vector2 GetWorldInterPosition(Rect? trans, Vector2 inputInterOffset) =>
        trans == null ? default : Flat(trans.Object.PointToWorld(new(GetPivotToInterOffset_Simple(trans, inputInterOffset), 0)));

    /// <summary>Moves an area so that one of its points lies there.</summary>
    public static void SetWorldInterPosition(Rect? trans, Vector2 inputInterOffset, Vector2 worldPos)
    {
        if (trans == null) return;
        var now = GetWorldInterPosition(trans, inputInterOffset);
        trans.Object.Position += new Vector3(worldPos - now, 0);
    }

    public static Vector2 GetWorldPosition(Rect? trans) => trans == null ? default : Flat(trans.Object.Position);

    public static void SetWorldPosition(Rect? trans, Vector2 worldPos)
    {
        if (trans != null) trans.Object.Position = new(worldPos, trans.Object.Position.Z);
    }

    // The nine points by their initials: left, centre, right, then top, middle, bottom

    public static Vector2 GetWorldPosition_LT(Rect? trans) => GetWorldInterPosition(trans, RTInterPos.LeftTop);
    public static Vector2 GetWorldPosition_LM(Rect? trans) => GetWorldInterPosition(trans, RTInterPos.LeftMiddle);
    public static Vector2 GetWorldPosition_LB(Rect? trans) => GetWorldInterPosition(trans, RTInterPos.LeftBottom);
    public static Vector2 GetWorldPosition_CT(Rect? trans) => GetWorldInterPosition(trans, RTInterPos.CenterTop);
    public static Vector2 GetWorldPosition_CM(Rect? trans) => GetWorldInterPosition(trans, RTInterPos.CenterMiddle);
    public static Vector2 GetWorldPosition_CB(Rect? trans) => GetWorldInterPosition(trans, RTInterPos.CenterBottom);
    public static Vector2 GetWorldPosition_RT(Rect? trans) => GetWorldInterPosition(trans, RTInterPos.RightTop);
    public static Vector2 GetWorldPosition_RM(Rect? trans) => GetWorldInterPosition(trans, RTInterPos.RightMiddle);
    public static Vector2 GetWorldPosition_RB(Rect? trans) => GetWorldInterPosition(trans, RTInterPos.RightBottom);

    public static void SetWorldPosition_LT(Rect? trans, Vector2 worldPos) => SetWorldInterPosition(trans, RTInterPos.LeftTop, worldPos);
    public static void SetWorldPosition_LM(Rect? trans, Vector2 worldPos) => SetWorldInterPosition(trans, RTInterPos.LeftMiddle, worldPos);
    public static void SetWorldPosition_LB(Rect? trans, Vector2 worldPos) => SetWorldInterPosition(trans, RTInterPos.LeftBottom, worldPos);
    public static void SetWorldPosition_CT(Rect? trans, Vector2 worldPos) => SetWorldInterPosition(trans, RTInterPos.CenterTop, worldPos);
    public static void SetWorldPosition_CM(Rect? trans, Vector2 worldPos) => SetWorldInterPosition(trans, RTInterPos.CenterMiddle, worldPos);
    public static void SetWorldPosition_CB(Rect? trans, Vector2 worldPos) => SetWorldInterPosition(trans, RTInterPos.CenterBottom, worldPos);
    public static void SetWorldPosition_RT(Rect? trans, Vector2 worldPos) => SetWorldInterPosition(trans, RTInterPos.RightTop, worldPos);
    public static void SetWorldPosition_RM(Rect? trans, Vector2 worldPos) => SetWorldInterPosition(trans, RTInterPos.RightMiddle, worldPos);
    public static void SetWorldPosition_RB(Rect? trans, Vector2 worldPos) => SetWorldInterPosition(trans, RTInterPos.RightBottom, worldPos);

    /// <summary>Size in the world, with the turn of the area.</summary>
    public static Vector2 GetWorladSize(Rect? rectTrans) =>
        rectTrans == null ? default : Flat(Vector3.TransformNormal(new(rectTrans.Area, 0), rectTrans.Object.Matrix));

    static Vector2 Flat(Vector3 place) => new(place.X, place.Y);

    /// <summary>Brings an area back into another one, at once or with a spring. False: it lies inside.</summary>
    public static bool ConstrainTargetToOther(Rect? target, Rect? other, bool immediate)
    {
        const float strength = 13;
        if (target == null || other == null) return false;
        Vector2 low = other.Min - target.Min, high = other.Max - target.Max;
        var place = target.Object.LocalPosition;
        var inside = new Vector3(Bound(place.X, low.X, high.X), Bound(place.Y, low.Y, high.Y), place.Z);
        if (inside == place) return false;
        if (immediate)
        {
            target.Object.LocalPosition = inside;
            if (target.Object.Get<SpringPosition>() is { } spring) spring.Enabled = false;
        }
        else
        {
            var spring = SpringPosition.Begin(target.Object, inside, strength);
            spring.ignoreTimeScale = true;
            spring.worldSpace = false;
        }
        return true;

        // For a target that is too large, low is above high; then low counts.
        static float Bound(float value, float low, float high) => value < low ? low : value > high ? high : value;
    }
}
