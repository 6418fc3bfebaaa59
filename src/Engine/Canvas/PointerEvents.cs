using System.Numerics;

namespace FiveLanes.Engine;

/// <summary>
/// What the pointer did on a page. It goes to every component that takes it on the topmost thing under the pointer, or else on
/// the nearest parent that has one. A drag takes the click away.
/// </summary>
/// <param name="Position">In units of a 1280 × 720 page, (0, 0) lower left.</param>
public readonly record struct PointerEvent(SceneObject Target, Vector2 Position, Vector2 Delta, float Wheel = 0);

public interface ITakesButton
{
    /// <summary>Off: presses go on to the parents.</summary>
    bool IsButton => true;
}

public interface ITakesPress : ITakesButton { void OnPress(PointerEvent e); }

/// <summary>Goes to the pressed object even when the pointer has left it, and comes before the click.</summary>
public interface ITakesRelease : ITakesButton { void OnRelease(PointerEvent e); }
public interface ITakesClick : ITakesButton { void OnClick(PointerEvent e); }
public interface ITakesHover { void OnHover(PointerEvent e) { } void OnLeave(PointerEvent e); }
public interface ITakesDrag
{
    /// <summary>The part of a stroke that moves it.</summary>
    Vector2 Follow(Vector2 stroke) => stroke;

    /// <summary>A press that may become a drag.</summary>
    void OnHold(PointerEvent e) { }
    void OnDragStart(PointerEvent e) { }
    void OnDrag(PointerEvent e);
    void OnDragEnd(PointerEvent e) { }
}

public interface ITakesWheel { void OnWheel(PointerEvent e); }

/// <summary>The thing pressed last is selected, until another or nothing is.</summary>
public interface ITakesSelect { void OnSelect(PointerEvent e) { } void OnDeselect(PointerEvent e); }
