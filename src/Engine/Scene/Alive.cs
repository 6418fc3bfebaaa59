using System.Diagnostics.CodeAnalysis;

namespace FiveLanes.Engine;

/// <summary>Destroyed means nothing: one question for null and for what was destroyed.</summary>
public static class AliveExtension
{
    public static bool Alive([NotNullWhen(true)] this SceneObject? thing) => thing is { IsDestroyed: false };

    public static bool Alive([NotNullWhen(true)] this Component? thing) => thing is { IsDestroyed: false };
}
