namespace FiveLanes.Game;

/// <summary>An effect that plays on a page; its id stops it.</summary>
public sealed record EffectSometing(int EffectID = 0, Particles? pSystem = null);
