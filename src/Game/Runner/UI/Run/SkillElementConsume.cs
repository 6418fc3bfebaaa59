namespace FiveLanes.Game;

/// <summary>Whether a helper still needs a while after its last use.</summary>
public enum SkillElementState
{
    InUse = 1, DisUse,

    /// <summary>Not used yet.</summary>
    WhatIsThis = 10,
}

/// <summary>What pays for a helper that the player has run out of: a row of <see cref="DLPropData"/>.</summary>
public enum SkillElementConsume
{
    ConsumeNothing = 0,

    /// <summary>Not set yet.</summary>
    WhatIsThis = 10,

    ConsumeGold = RunnerProp.Gold, ConsumeDiamond = RunnerProp.Diamond, ConsumeRMB = RunnerProp.RealMoney,
}
