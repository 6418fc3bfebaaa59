using System.Numerics;

namespace FiveLanes.Engine;

/// <summary>Shows by its handle which part of a scroll view's content is seen, and moves it.</summary>
public sealed class Scrollbar : PagePart, IArranges, ITakesPress, ITakesDrag
{
    public enum ScrollbarVisibility
    {
        Permanent,

        /// <summary>Only seen while there is something to scroll.</summary>
        AutoHide,

        /// <summary>Leaves its room to the view's window when it isn't seen.</summary>
        AutoHideAndExpandViewport,
    }

    /// <summary>From the handle's start to the pointer that holds it, as a share of the bar.</summary>
    float grip;

    [Template] public ScrollView? View { get; set; }
    [Template] public Rect? Handle { get; set; }
    [Template] public bool Vertical { get; set; } = true;
    [Template] public ScrollbarVisibility Visibility { get; set; }

    /// <summary>Units between the window and the bar.</summary>
    [Template] public float Spacing { get; set; }

    /// <summary>Share of the content that is seen; less while it is pulled past an edge.</summary>
    public float Size
    {
        get
        {
            var (room, at) = (Along(View?.Room ?? default), Along(View?.Position ?? default));
            var window = Along(View?.Window?.Area ?? default);
            var past = room * MathF.Abs(at - Math.Clamp(at, 0, 1));
            return room > 0 ? Math.Clamp((window - past) / (window + room), 0, 1) : 1;
        }
    }

    /// <summary>Start of the handle as a share of the bar, from the left or below.</summary>
    float Start => Math.Clamp(Along(View?.Position ?? default), 0, 1) * (1 - Size);

    float Along(Vector2 both) => Vertical ? both.Y : both.X;
    Vector2 With(Vector2 both, float along) => Vertical ? both with { Y = along } : both with { X = along };

    void IArranges.Arrange()
    {
        var needed = Along(View?.Room ?? default) > 0.01f;
        if (Visibility != ScrollbarVisibility.Permanent)
        {
            var fader = Object.GetOrAdd<Fader>();
            (fader.Alpha, fader.TakesPointer) = (needed ? 1 : 0, needed);
        }
        if (Visibility == ScrollbarVisibility.AutoHideAndExpandViewport) MakeRoom(needed);
        if (Handle == null) return;
        Handle.AnchorMin = With(Handle.AnchorMin, Start);
        Handle.AnchorMax = With(Handle.AnchorMax, Start + Size);
    }

    /// <summary>
    /// Makes the window end before the bar, with its upper left corner in place. The bar is as long as the window, so two bars
    /// leave their corner free.
    /// </summary>
    void MakeRoom(bool needed)
    {
        if (View?.Window is not { } window || Object.Get<Rect>() is not { } bar) return;
        var width = needed ? (Vertical ? bar.Area.X : bar.Area.Y) + Spacing : 0;
        window.Size = Vertical ? window.Size with { X = -width } : window.Size with { Y = -width };
        window.Pos = window.Size * (window.Pivot - Vector2.UnitY);
        (bar.AnchorMin, bar.AnchorMax) = (With(bar.AnchorMin, 0), With(bar.AnchorMax, 1));
        bar.Size = With(bar.Size, Along(window.Size));
        bar.Pos = With(bar.Pos, Along(window.Size * (bar.Pivot - Vector2.UnitY)));
    }

    void Hold(PointerEvent e, bool isNew)
    {
        if (View == null || Object.Get<Rect>() is not { } rect || rect.PointFromScreen(e.Position) is not { } point || Size >= 1) return;
        var at = Along((point - rect.Min) / rect.Area);
        // A press beside the handle brings the handle to the pointer.
        if (isNew) grip = at >= Start && at <= Start + Size ? at - Start : Size / 2;
        View.Position = With(View.Position, Math.Clamp((at - grip) / (1 - Size), 0, 1));
    }

    void ITakesPress.OnPress(PointerEvent e) => Hold(e, isNew: true);
    void ITakesDrag.OnDrag(PointerEvent e) => Hold(e, isNew: false);
}
