namespace FiveLanes.Game;

/// <summary>What a pickup does to whom: by its kind and by who touches it.</summary>
public sealed class PropBaseCollider : BaseCollider;
