namespace FiveLanes.Engine;

/// <summary>A tint for models, kept as "#RRGGBB" in a .material file. How they take the light stays their own.</summary>
public sealed record Material(string Name, Color Tint);
