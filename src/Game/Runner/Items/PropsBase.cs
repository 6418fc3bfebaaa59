namespace FiveLanes.Game;

/// <summary>What the runner picks up.</summary>
public class PropsBase : XCItemBase
{
    public bool isCanBeAbsorb = true;

    /// <summary>Its flight to the player has begun.</summary>
    protected bool mBeginAbsorb;

    public PropsBase() => pItemType = EItemType.Prop;
}

public sealed class BronzeStar : PropsBase;
