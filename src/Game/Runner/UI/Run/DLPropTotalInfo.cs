namespace FiveLanes.Game;

public enum UseInScope { UIScope = 1 }

public enum DLGameInfo { HP_S = 1, HP_Add, Distance, PropStar, UIScore }

/// <summary>One change of a run's values, and where it happened.</summary>
public sealed record DLPropTotalInfo(UseInScope UseScope, DLGameInfo EventType, Vector3 V3) : AbstractStruct;
